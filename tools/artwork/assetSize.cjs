/**
 * The packaged pictures hold three pixels to a point. The bundler takes a file without a scale in its name for one pixel
 * to a point; this tells it the size in points, so that a picture shown without a size has its natural one.
 */
const PIXELS_PER_POINT = 3;

module.exports = (asset) =>
  asset.width && /[\\/]app[\\/]assets[\\/](icons|images)[\\/]/.test(asset.files[0])
    ? { ...asset, width: asset.width / PIXELS_PER_POINT, height: asset.height / PIXELS_PER_POINT }
    : asset;
