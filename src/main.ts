import { createPinia } from 'pinia'
import { createApp } from 'vue'
import './styles.css'
import App from './App.vue'
import { startApp } from './start'

startApp(createApp(App), createPinia())
