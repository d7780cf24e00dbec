import { createPinia } from 'pinia'
import { createApp } from 'vue'
import './styles.css'
import App from './App.vue'
import { isApple } from './platform/systemInfo'
import { keepTapsTogether, tapByKeys } from './platform/taps'
import { startApp } from './start'

// iPhones enlarge the page for a field of small letters, and leave it so. Others would let nobody enlarge it by hand.
const view = document.querySelector('meta[name=viewport]')
if (isApple()) view?.setAttribute('content', `${view.getAttribute('content')}, maximum-scale=1`)

keepTapsTogether()
tapByKeys()
startApp(createApp(App), createPinia())

// Wheels and lists are pulled with a finger; a mouse does it too.
if (!('ontouchstart' in window)) void import('@vant/touch-emulator')
