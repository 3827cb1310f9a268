import { AppRegistry } from 'react-native';
import App from './App';
import { appManifest } from './manifest';
import { backgroundPush } from './platform/backgroundPush';
import { settleAll } from './utils/settleAll';

// A module runs when something first uses it. Others count on what these put in place.
import './navigation/NavigatorUtil';
import './platform/screen';
import './store/store';

AppRegistry.registerComponent(appManifest.name, () => App);

// The phone may start the app's code for a push alone.
backgroundPush.whenClosed(async (payload) =>
  (await import('./listeners/push/pushWhenClosed')).pushWhenClosed(payload),
);

Promise.allSettled ??= settleAll as typeof Promise.allSettled;

// The native shells and the browser's page both start the component called "main".
AppRegistry.registerComponent('main', () => App);
if (typeof document !== 'undefined') {
  AppRegistry.runApplication(appManifest.name, { rootTag: document.getElementById('root') });
}
