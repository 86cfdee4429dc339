import './theme.css';
import './ground';
import { render } from 'preact';
import { MyApp } from './app/MyApp';
import { launchText } from './host/launchText';
import { stayInDocument } from './host/ownDocument';

stayInDocument();
render(<MyApp launchText={launchText()} />, document.querySelector('#app')!);
