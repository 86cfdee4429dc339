import './theme.css';
import './ground';
import { render } from 'preact';
import { MyApp } from './app/MyApp';
import { launchText } from './host/launchText';

render(<MyApp launchText={launchText()} />, document.querySelector('#app')!);
