async function samplePhoto(app) {
  const picture = Object.assign(new Image(), { src: '/demo/photo.svg' });
  await picture.decode();
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext('2d').drawImage(picture, 0, 0);
  const jpeg = await canvas.convertToBlob({ type: 'image/jpeg' });
  return new app.File([jpeg], 'sample.jpg', { type: jpeg.type });
}

/**
 * At a desk the app's photo camera is the file dialog, and one vehicle check wants seven photos. While `isWanted()`,
 * that dialog is answered at once. The album, videos and documents still ask for a file.
 */
export function answerWithSamplePhotos(app, isWanted) {
  const { showPicker } = HTMLInputElement.prototype;
  app.HTMLInputElement.prototype.showPicker = function () {
    const isPhotoCamera = this.hasAttribute('capture') && this.accept.includes('image');
    if (!isPhotoCamera || !isWanted()) return showPicker.call(this);
    samplePhoto(app).then((photo) => {
      const chosen = new DataTransfer();
      chosen.items.add(photo);
      this.files = chosen.files;
      this.dispatchEvent(new Event('change'));
    });
  };
}
