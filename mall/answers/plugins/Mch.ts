import './Mch/recruit'
import './Mch/shop'
