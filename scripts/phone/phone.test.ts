/*
 * Makes real phone projects with Capacitor in a scratch folder and reads back the files written
 * there. Each platform's test refreshes twice: first with links to the mall, then with a later
 * version without them, after a change by hand in between. So it shows both that generated parts
 * are replaced and that other entries stay. The last cases only read settings and need no project.
 */
import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { parse } from 'plist'
import { beforeAll, expect, it } from 'vitest'
import { refreshProject } from './project'
import { readSettings } from './settings'

const root = '.cache/phone'
const given = {
  api_root: 'https://api.example.com/',
  STATIC_DOMAIN: 'https://static.example.com/',
  APP_ID: 'com.example.tea',
  APP_NAME: "茶 & 器's",
  APP_VERSION: '1.2.0',
  APP_VERSION_CODE: '120',
  APP_LINKS: 'https://mall.example.com',
}
/** The same mall a version later, whose web pages open the app no more. */
const later = { ...given, APP_VERSION_CODE: '121', APP_LINKS: '' }

const read = (file: string) => readFileSync(join(root, file), 'utf8')
/**
 * Only the first place found is changed, and a text that isn't found changes nothing without a
 * word. In the new text $& stands for what was found.
 */
const change = (file: string, from: string, to: string) =>
  writeFileSync(join(root, file), read(file).replace(from, to))
/**
 * A text splits into one piece more than the part occurs: "a,b,c" gives three pieces for two
 * commas.
 */
const count = (text: string, part: string) => text.split(part).length - 1

/** The first project waits for Capacitor's command line where the machine has none yet. */
const patienceMs = 120_000

beforeAll(() => {
  // A project left from an earlier run would be synced instead of added, and the dressing of a new
  // one would go untested.
  rmSync(root, { recursive: true, force: true })
  mkdirSync(join(root, 'dist'), { recursive: true })
  writeFileSync(join(root, 'dist/index.html'), '<head></head>')
  for (const file of ['package.json', 'capacitor.config.ts', 'phone.config.ts'])
    cpSync(file, join(root, file))
})

it('tells Android what the app needs, and keeps changes by hand', { timeout: patienceMs }, async () => {
  const manifest = 'android/app/src/main/AndroidManifest.xml'
  await refreshProject(root, 'android', readSettings(given))
  const { documentElement } = new DOMParser().parseFromString(read(manifest), 'text/xml')
  // Gives null for an entry that lacks the attribute, as data elements with only a path do for the
  // scheme.
  const told = (tag: string, attribute: string) =>
    [...documentElement.getElementsByTagName(tag)].map((entry) => entry.getAttribute(`android:${attribute}`))
  const permissions = ['INTERNET', 'CAMERA', 'RECORD_AUDIO', 'ACCESS_FINE_LOCATION', 'BLUETOOTH_SCAN']
  expect(told('uses-permission', 'name')).toEqual(
    expect.arrayContaining(permissions.map((name) => `android.permission.${name}`)),
  )
  expect(told('data', 'scheme')).toEqual(expect.arrayContaining([given.APP_ID, 'weixin']))
  expect(told('data', 'host')).toContain('mall.example.com')
  // Shared links and pages open the app, files on the same host don't.
  expect(told('data', 'path')).toContain('/')
  expect(told('data', 'pathPrefix')).toEqual(expect.arrayContaining(['/pages/', '/plugins/']))
  // Devices are found without the place; who looks for shops is still asked for it, on each phone.
  const permission = (name: string) =>
    [...documentElement.getElementsByTagName('uses-permission')]
      .find((entry) => entry.getAttribute('android:name') === `android.permission.${name}`)
      ?.getAttributeNames()
  // The names must match exactly, so a limit such as maxSdkVersion on the location permission
  // would fail here.
  expect([permission('BLUETOOTH_SCAN'), permission('ACCESS_FINE_LOCATION')]).toEqual([
    ['android:name', 'android:usesPermissionFlags'],
    ['android:name'],
  ])
  expect(read('android/app/build.gradle')).toMatch(
    /"com.example.tea"[^]*versionCode 120\s*versionName "1.2.0"/,
  )
  // Shows both escapes: the ampersand for XML, the apostrophe for Android's resources.
  expect(read('android/app/src/main/res/values/strings.xml')).toContain(">茶 &amp; 器\\'s<")

  // This line stands outside the marked parts, as one added by a developer would.
  change(manifest, '</manifest>', '<uses-permission android:name="com.example.OURS" />\n</manifest>')
  await refreshProject(root, 'android', readSettings(later))
  const refreshed = read(manifest)
  // One CAMERA shows that the earlier part was replaced, not repeated; one OURS shows that the
  // line by hand survived.
  expect([count(refreshed, '.CAMERA"'), count(refreshed, 'OURS')]).toEqual([1, 1])
  // Empty APP_LINKS give an empty host, for which the whole https filter is left out.
  expect(refreshed).not.toContain('mall.example.com')
  expect(read('android/app/build.gradle')).toContain('versionCode 121')
})

it('tells iOS what the app needs, and keeps changes by hand', { timeout: patienceMs }, async () => {
  const [list, entitlements] = ['ios/App/App/Info.plist', 'ios/App/App/App.entitlements'] as const
  const xcode = 'ios/App/App.xcodeproj/project.pbxproj'
  await refreshProject(root, 'ios', readSettings(given))
  const link = { CFBundleURLName: 'mall', CFBundleURLSchemes: [given.APP_ID] }
  // Further keys of the list are ignored, but arrays must have the same length: there is exactly
  // one URL type.
  expect(parse(read(list))).toMatchObject({
    CFBundleDisplayName: given.APP_NAME,
    CFBundleURLTypes: [link],
    LSApplicationQueriesSchemes: expect.arrayContaining(['weixin']),
    ...Object.fromEntries(
      ['Camera', 'Microphone', 'PhotoLibrary', 'PhotoLibraryAdd', 'LocationWhenInUse', 'BluetoothAlways'].map(
        (use) => [`NS${use}UsageDescription`, expect.stringMatching(/^用于/)],
      ),
    ),
  })
  // Pages within the app's own don't reach the phone.
  expect(read('ios/App/App/SceneDelegate.swift')).toMatch(/= MainViewController\(\)[^]*isMainFrame/)
  expect(read(entitlements)).toContain('applinks:mall.example.com')
  // The app's target has two build configurations, and each must carry the id.
  expect(count(read(xcode), 'PRODUCT_BUNDLE_IDENTIFIER = com.example.tea;')).toBe(2)

  const ours = { CFBundleURLName: 'ours', CFBundleURLSchemes: ['wx1'] }
  // Puts a foreign URL type at the head of the array, before the one written by the first refresh.
  change(
    list,
    '<key>CFBundleURLTypes</key>\n\t\t<array>',
    '$&<dict><key>CFBundleURLName</key><string>ours</string><key>CFBundleURLSchemes</key><array><string>wx1</string></array></dict>',
  )
  await refreshProject(root, 'ios', readSettings(later))
  // Foreign types are kept first and the app's own is written anew after them, so it appears once
  // though the refresh ran twice.
  expect(parse(read(list))).toMatchObject({ CFBundleURLTypes: [ours, link] })
  // The file was named in the Xcode project by the first refresh, so it is still edited when the
  // host is empty.
  expect(read(entitlements)).not.toContain('applinks')
  expect(count(read(xcode), 'CURRENT_PROJECT_VERSION = 121;')).toBe(2)
})

it.each([
  [{ api_root: 'http://192.168.0.2:5173/api/' }, 'api_root'],
  [{ APP_ID: 'com.tea-shop.mall' }, 'APP_ID'],
  [{ APP_VERSION_CODE: '' }, 'APP_VERSION_CODE'],
  [{ APP_ICON: 'public/favicon.svg' }, 'APP_ICON'],
  [{ APP_LINKS: 'mall.example.com' }, 'APP_LINKS'],
])('names the fault in %j', (fault, name) => {
  // Each case spoils one value of a valid set. The line break and two spaces are how the message
  // begins each fault.
  expect(() => readSettings({ ...given, ...fault })).toThrow(`\n  ${name}: `)
})
