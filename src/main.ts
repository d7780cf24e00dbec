import { createPinia } from 'pinia'
import { createApp } from 'vue'
import './styles.css'
import App from './App.vue'
import { leadReaders } from './platform/readers'
import { keepTapsTogether } from './platform/taps'
import { startApp } from './start'

keepTapsTogether()
leadReaders()
startApp(createApp(App), createPinia())

// Wheels and lists are pulled with a finger; a mouse does it too.
if (!('ontouchstart' in window)) void import('@vant/touch-emulator')
