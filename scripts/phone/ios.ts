import { copyFileSync, cpSync, existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { build, parse, type PlistValue } from 'plist'
import { oldest, otherApps, phoneUses } from '../../phone.config.ts'
import { edit, put } from './files.ts'
import type { PhoneSettings } from './settings.ts'

const appFile = (project: string, name: string) => join(project, 'App/App', name)
const xcodeFile = (project: string) => join(project, 'App/App.xcodeproj/project.pbxproj')

/** Capacitor takes calls from every page in its web view, also from one within the app's own. */
const ownPagesOnly = `
class MainViewController: CAPBridgeViewController {
    override func capacitorDidLoad() {
        guard let bridge = webView?.navigationDelegate as? WKScriptMessageHandler,
              let scripts = webView?.configuration.userContentController else { return }
        scripts.removeScriptMessageHandler(forName: "bridge")
        scripts.add(OwnPagesOnly(bridge), name: "bridge")
    }
}

class OwnPagesOnly: NSObject, WKScriptMessageHandler {
    private let bridge: WKScriptMessageHandler

    init(_ bridge: WKScriptMessageHandler) {
        self.bridge = bridge
    }

    func userContentController(_ scripts: WKUserContentController, didReceive message: WKScriptMessage) {
        if message.frameInfo.isMainFrame {
            bridge.userContentController(scripts, didReceive: message)
        }
    }
}
`

/** Gives a new project the app's look in place of Capacitor's, and Apple's account of what the plugins call. */
export function dressIos(project: string) {
  cpSync(join(import.meta.dirname, 'ios'), project, { recursive: true })
  edit(
    appFile(project, 'SceneDelegate.swift'),
    put(/(?<=import Capacitor\n)/, 'import WebKit\n'),
    put(/CAPBridgeViewController\(\)/, 'MainViewController()'),
    put(/$/, ownPagesOnly),
  )
  edit(
    appFile(project, 'Base.lproj/LaunchScreen.storyboard'),
    put(/ image="Splash"/, ''),
    put(/\s*<image name="Splash".*/, ''),
  )
  edit(
    xcodeFile(project),
    // Wherever it lists the file `config.xml`, it lists the new one too.
    put(/.*config\.xml.*\n/g, (line) => {
      const added = line
        .replaceAll('config.xml', 'PrivacyInfo.xcprivacy')
        .replace(/2FAD976(?=\d203C)/g, '2FAD977')
      return line + added
    }),
  )
}

type Entries = Record<string, PlistValue>

function editPlist(file: string, change: (entries: Entries) => Entries) {
  edit(file, (text) => `${build(change(parse(text) as Entries), { indent: '\t' })}\n`)
}

const listed = (value: PlistValue | undefined) => (Array.isArray(value) ? value : [])

const domainsKey = 'com.apple.developer.associated-domains'
const linkName = 'mall'
const isOurs = (type: PlistValue) => (type as Entries).CFBundleURLName === linkName

/** Sets values of the app's own target: a project may have others, such as one for its widgets. */
function setBuild(project: string, values: Record<string, string>) {
  const write = (settings: string) =>
    Object.entries(values).reduce((text, [name, value]) => {
      const line = `${name} = ${value};`
      const present = new RegExp(`\\b${name} = [^;]*;`)
      return present.test(text) ? text.replace(present, line) : `\n\t\t\t\t${line}${text}`
    }, settings)
  const ofApp = /(?<=buildSettings = \{)[^}]*INFOPLIST_FILE = App\/Info\.plist;[^}]*/g
  edit(xcodeFile(project), put(ofApp, write))
}

/** Lets the mall's web pages open the app. What else its developers entitled it to stays. */
function entitle(project: string, linkHost: string) {
  const [, named] = /CODE_SIGN_ENTITLEMENTS = "?([^";]+)/.exec(readFileSync(xcodeFile(project), 'utf8')) ?? []
  if (!named && !linkHost) return
  const name = named ?? 'App/App.entitlements'
  const file = join(project, 'App', name)
  if (!named) setBuild(project, { CODE_SIGN_ENTITLEMENTS: name })
  if (!existsSync(file)) writeFileSync(file, build({}))
  editPlist(file, ({ [domainsKey]: domains, ...entries }) => {
    const others = listed(domains).filter((domain) => !String(domain).startsWith('applinks:'))
    const all = linkHost ? [...others, `applinks:${linkHost}`] : others
    return all.length ? { ...entries, [domainsKey]: all } : entries
  })
}

/** Writes what `phone.config.ts` and the mall's settings say. */
export function settleIos(project: string, { id, name, version, versionCode, linkHost }: PhoneSettings) {
  editPlist(appFile(project, 'Info.plist'), (entries) => ({
    ...entries,
    ...Object.assign({}, ...phoneUses.map(({ ios }) => ios)),
    CFBundleDisplayName: name,
    // The phone's own menus and questions speak the language of the app.
    CFBundleDevelopmentRegion: 'zh_CN',
    UIUserInterfaceStyle: 'Light',
    CFBundleURLTypes: [
      ...listed(entries.CFBundleURLTypes).filter((type) => !isOurs(type)),
      { CFBundleURLName: linkName, CFBundleURLSchemes: [id.toLowerCase()] },
    ],
    LSApplicationQueriesSchemes: [...new Set([...listed(entries.LSApplicationQueriesSchemes), ...otherApps])],
  }))
  setBuild(project, {
    PRODUCT_BUNDLE_IDENTIFIER: id,
    MARKETING_VERSION: version,
    CURRENT_PROJECT_VERSION: versionCode,
  })
  entitle(project, linkHost)
  edit(
    xcodeFile(project),
    put(/(?<=IPHONEOS_DEPLOYMENT_TARGET = )[\d.]+/g, (present) =>
      Number(present) < Number(oldest.ios) ? oldest.ios : present,
    ),
  )
}

export function setIosIcon(project: string, icon: string) {
  copyFileSync(icon, appFile(project, 'Assets.xcassets/AppIcon.appiconset/AppIcon-512@2x.png'))
}
