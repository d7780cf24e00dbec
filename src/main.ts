import { createPinia } from 'pinia'
import { createApp } from 'vue'
import './styles.css'
import App from './App.vue'
import { startApp } from './start'

startApp(createApp(App), createPinia())

// Wheels and lists are pulled with a finger; a mouse does it too.
if (!('ontouchstart' in window)) void import('@vant/touch-emulator')
