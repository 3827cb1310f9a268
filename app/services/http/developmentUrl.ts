import { appBridge } from '@/services/appBridge';

export const inDevelopment = () => appBridge.store?.getState().app.env === 'DEV';

/** In the development environment each host has a twin whose first label ends in "-dev". */
export const developmentUrl = (url: string) =>
  inDevelopment()
    ? url.replace('chat.', 'chat-dev.').replace('api.', 'api-dev.').replace('cms.', 'cms-dev.')
    : url;
