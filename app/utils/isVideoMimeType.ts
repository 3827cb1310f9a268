const VIDEO = [
  'video/x-flv',
  'video/mp4',
  'application/x-mpegURL',
  'video/MP2T',
  'video/3gpp',
  'video/quicktime',
  'video/x-msvideo',
  'video/x-ms-wmv',
];

export const isVideoMimeType = (type: string | null = '') => VIDEO.includes(type ?? '');
