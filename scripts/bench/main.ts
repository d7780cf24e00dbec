/*
 * Mounts the bare page on #app, under the app's global styles.
 */
import { createApp } from 'vue'
import '@/styles.css'
import BarePage from './BarePage.vue'

createApp(BarePage).mount('#app')
