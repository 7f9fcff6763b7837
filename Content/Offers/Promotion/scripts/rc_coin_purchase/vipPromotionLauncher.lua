-- This script is run to open the VIP programme while gems are on sale.
require("vip/panel")
showVip()
