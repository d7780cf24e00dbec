/*
 * Holds the session token, the person's record, the mall's configuration and the chosen place as
 * reactive state backed by storage. When the store is created, its refs are filled from the
 * storage entries; later the setters of these four change the ref first and then the entry.
 * `readMallConfig` and `fromStored` convert the configuration and the place on both paths, so
 * memory looks the same after a change as after a restart. What pages read with defaults or under
 * second names is computed from the refs.
 */
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import type { Tab } from '@/platform/pages'
import { clearPersonalStorage, storedRecord, storedText } from '@/platform/storage'
import { readMallConfig } from './readMallConfig'
import type { LocationInfo, MallConfig, StoredLocation, UserInfo } from './records'

/**
 * For entries tied to whoever is logged in. The configuration and the place go without it, so
 * `signOut` treats those two in steps of their own.
 */
const personal = { personal: true }

const entries = {
  token: storedText('token', personal),
  userInfo: storedRecord<UserInfo | null>('userInfo', () => null, personal),
  config: storedRecord<MallConfig>('config', () => ({})),
  comLocation: storedRecord<StoredLocation | null>('comLocation', () => null),
  locationStyle: storedText('locationStyle'),
}

export const homeRoute = '/pages/index/index'

const defaultTabs: Tab[] = [
  { route: homeRoute, text: '首页', icon: 'wap-home-o' },
  { route: '/pages/menu/index', text: '分类', icon: 'apps-o' },
  { route: '/pages/cart/index', text: '购物车', icon: 'shopping-cart-o' },
  { route: '/pages/user/index', text: '我的', icon: 'user-o' },
]

/** Some places are in no district, and other builds on the phone keep an address alone; what lies nowhere is no place. */
function fromStored(stored: StoredLocation | null): LocationInfo | null {
  if (!stored) return null
  const { lat, lng, address, province, city, district } = stored
  // The template turns numbers and numeric text into one form: 30.27 and "30.27" both give 30.27,
  // while a missing coordinate becomes "undefined" and then NaN.
  const [latitude, longitude] = [Number.parseFloat(`${lat}`), Number.parseFloat(`${lng}`)]
  // A sum with NaN is NaN, so one test covers both coordinates. Zero passes, being a real latitude
  // or longitude.
  if (Number.isNaN(latitude + longitude)) return null
  return {
    latitude,
    longitude,
    address: address ?? '',
    province: province ?? '',
    city: city ?? '',
    district: district ?? '',
  }
}

/** What each call for the person's record brings; a missing one is empty. */
const ownFields = ['id', 'nickname', 'avatar_url', 'mobile', 'level', 'level_name', 'is_login']

/** Assets come only with the calls that ask for them: the others leave them as they were. */
function withAssets(user: UserInfo, known: UserInfo | null): UserInfo {
  // Assets must not pass from one account to another: with a different `user_id`, or nobody known
  // before, the new record stands alone.
  if (known?.user_id !== user.user_id) return user
  const assets = Object.entries(known).filter(([field]) => !ownFields.includes(field))
  // New values win. Known `{ user_id: 7, mobile: '138', score: 5 }` and new `{ user_id: 7, level:
  // 2 }` give level 2 and score 5, but no mobile, since that is an own field.
  return { ...Object.fromEntries(assets), ...user }
}

/** The little state that several pages need at once and that outlives them. The server owns all business data. */
export const useRootStore = defineStore('root', () => {
  const token = ref(entries.token.get())
  const userInfo = ref<UserInfo | null>(entries.userInfo.get())
  const mallConfig = ref(readMallConfig(entries.config.get()))
  const chosenLocation = ref<LocationInfo | null>(fromStored(entries.comLocation.get()))
  const ischooseLocation = ref(false)
  const globalLocationStyle = ref(1)
  const alertData = ref<Record<string, unknown>>({})
  const isWistrelShow = ref(false)

  /** Read under both spellings: pages of different age ask for `lat` or for `latitude`. */
  const location = computed(() => {
    const place = chosenLocation.value
    // Stays null while no place is known, so readers check it before they take coordinates.
    return place && { ...place, lat: place.latitude, lng: place.longitude }
  })
  const userMsg = computed(() => userInfo.value)
  const accessToken = computed(() => token.value)
  // An empty list counts as missing: `tabbar: []` has length 0 and gives the default tabs.
  const tabbarList = computed(() => (mallConfig.value.tabbar?.length ? mallConfig.value.tabbar : defaultTabs))
  // Home is whichever tab comes first, so a mall with its own tabs may start on another page than
  // `homeRoute`.
  const indexPageUrl = computed(() => tabbarList.value[0]?.route ?? homeRoute)
  const serviceName = computed(() => mallConfig.value.service_name ?? '技师')
  const hiddenSpecialInfo = computed(() => mallConfig.value.is_hidden_special_info === 1)
  const WistrelShow = computed(() => isWistrelShow.value)

  function setToken(value: string) {
    // A change to an empty token runs the resets given to `whenSignedOut` right here, before the
    // entry is written, because that watch is synchronous.
    token.value = value
    entries.token.set(value)
  }
  function setUserInfo(user: UserInfo | null) {
    userInfo.value = user && withAssets(user, userInfo.value)
    // Stores the merged record, not the argument, so that assets kept from earlier calls survive a
    // restart too.
    if (userInfo.value) entries.userInfo.set(userInfo.value)
    else entries.userInfo.remove()
  }
  function setMallConfig(config: MallConfig | null) {
    mallConfig.value = readMallConfig(config)
    // The next start passes this stored result through `readMallConfig` again, so that function
    // has to accept its own output.
    entries.config.set(mallConfig.value)
  }
  function setLocationInfo(place: LocationInfo) {
    const { latitude: lat, longitude: lng, address, province, city, district } = place
    const stored = { lat, lng, address, curAddress: address, province, city, district }
    chosenLocation.value = fromStored(stored)
    entries.comLocation.set(stored)
  }
  function setIschooseLocation(chosen: boolean) {
    ischooseLocation.value = chosen
  }
  function setGlobalLocationStyle(style: number) {
    globalLocationStyle.value = style
    entries.locationStyle.set(String(style))
  }
  function setAlertData(data: Record<string, unknown>) {
    alertData.value = data
  }
  function setIsWistrelShow(open: boolean) {
    isWistrelShow.value = open
  }
  /** Leaves nothing of the person on the phone: the next one starts clean. */
  function signOut() {
    // Resets of other stores run during this assignment, while `userInfo` and storage still hold
    // the old person.
    token.value = ''
    userInfo.value = null
    clearPersonalStorage()
    // Whether a pay password is set depends on the person although it sits in the mall's
    // configuration, so that flag goes back to 0 in memory and storage while the other settings
    // stay.
    const { balance_pay_setting: paying } = mallConfig.value
    if (paying)
      setMallConfig({ ...mallConfig.value, balance_pay_setting: { ...paying, is_setting_pay_password: 0 } })
    // Read after the clearing, so that the ref follows whatever storage holds by then.
    chosenLocation.value = fromStored(entries.comLocation.get())
    ischooseLocation.value = false
  }

  return {
    token,
    userInfo,
    mallConfig,
    location,
    ischooseLocation,
    globalLocationStyle,
    alertData,
    isWistrelShow,
    hiddenSpecialInfo,
    userMsg,
    accessToken,
    tabbarList,
    indexPageUrl,
    serviceName,
    WistrelShow,
    setToken,
    setUserInfo,
    setMallConfig,
    setLocationInfo,
    setIschooseLocation,
    setGlobalLocationStyle,
    setAlertData,
    setIsWistrelShow,
    signOut,
  }
})
