import 'expo';
import { showFrame } from './platform/frame';

// A wide browser window first gets a phone to hold the app; the app then starts inside of it.
if (!showFrame()) require('./start');
