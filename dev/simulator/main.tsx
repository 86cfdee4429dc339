import './simulator.css';
import { render } from 'preact';
import { Simulator } from './Simulator';

render(<Simulator />, document.querySelector('#simulator')!);
