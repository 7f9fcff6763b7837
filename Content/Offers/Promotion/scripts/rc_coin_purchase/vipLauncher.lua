-- This script is run to open the VIP programme.
require("vip/panel")
showVip()
