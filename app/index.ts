import 'expo';
import { loadInOrder } from './platform/codeFiles';
import { showFrame } from './platform/frame';
import { oneTab } from './platform/oneTab';

loadInOrder();

// A wide browser window first gets a phone to hold the app; the app then starts inside of it, and in no other frame.
if (!showFrame() && oneTab.begin()) require('./start');
