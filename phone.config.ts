/**
 * What the app uses of a phone, for `npm run phone`: what Android and iOS must be told beforehand, and the words with which
 * iOS asks the person. Without its line here a facility fails on the phone, or ends the app.
 */
interface PhoneUse {
  what: string
  android?: {
    /** Names of `android.permission`, with what else their entry says. */
    permissions?: Record<string, string>
    /** Parts of a phone that these permissions imply: phones without them get the app all the same. */
    optional?: readonly string[]
    /** What is asked of other apps: Android hides those that aren't named. */
    actions?: readonly string[]
  }
  ios?: Record<string, string | boolean>
}

const untilAndroid10 = 'android:maxSdkVersion="29"'

const nearby = '用于查找附近的门店和服务、填写地址'

export const phoneUses: readonly PhoneUse[] = [
  {
    what: 'The camera: pictures and videos for the mall, scanned codes, the checks of faces and tongues',
    android: {
      permissions: { CAMERA: '' },
      optional: ['camera'],
      actions: ['android.media.action.IMAGE_CAPTURE', 'android.media.action.VIDEO_CAPTURE'],
    },
    ios: { NSCameraUsageDescription: '用于拍摄照片和视频、扫码、核验人脸' },
  },
  {
    what: 'The microphone: voice messages, and the sound of videos',
    android: { permissions: { RECORD_AUDIO: '' }, optional: ['microphone'] },
    ios: { NSMicrophoneUsageDescription: '用于发送语音消息、录制视频的声音' },
  },
  {
    what: 'The album: posters, codes and pictures are saved there. Android lets each app write into an album of its own',
    ios: {
      NSPhotoLibraryAddUsageDescription: '用于将海报、二维码和图片保存到相册',
      NSPhotoLibraryUsageDescription: '用于选择要上传的照片和视频、保存图片到相册',
    },
  },
  {
    what: 'The position: shops nearby, delivery addresses. iOS wants words for the background too, where it is never asked',
    android: {
      permissions: { ACCESS_COARSE_LOCATION: '', ACCESS_FINE_LOCATION: '' },
      optional: ['location', 'location.gps'],
    },
    ios: {
      NSLocationWhenInUseUsageDescription: nearby,
      NSLocationAlwaysAndWhenInUseUsageDescription: nearby,
    },
  },
  {
    what: 'Bluetooth: scales, watches, purifiers, training and moxibustion devices',
    android: {
      permissions: {
        // The Bluetooth plugin ends this one at Android 11, but the watches' maker asks for it on all.
        BLUETOOTH: 'tools:remove="android:maxSdkVersion"',
        // Else Android asks for the precise place, too, and finds nothing without it.
        BLUETOOTH_SCAN: 'android:usesPermissionFlags="neverForLocation"',
        BLUETOOTH_CONNECT: '',
      },
    },
    ios: { NSBluetoothAlwaysUsageDescription: '用于连接体脂秤、手表、净水器等设备并读取数据' },
  },
  {
    what: 'Files: documents that are downloaded, opened and kept. iOS shows the kept ones in its own app for files',
    android: {
      permissions: { READ_EXTERNAL_STORAGE: untilAndroid10, WRITE_EXTERNAL_STORAGE: untilAndroid10 },
    },
    ios: { UIFileSharingEnabled: true, LSSupportsOpeningDocumentsInPlace: true },
  },
  {
    what: 'New versions, which the app downloads and installs',
    android: { permissions: { REQUEST_INSTALL_PACKAGES: '' } },
  },
]

/** The apps that take payments or shares, by the addresses that open them: `src/platform/apps.ts` knows the same. */
export const otherApps = ['weixin', 'alipay', 'alipays', 'upwrp']

/** The oldest phones. Android 8 is what scanning codes needs; its web view is checked when the app starts. */
export const oldest = { android: 26, webView: 99, ios: '15.4' }
