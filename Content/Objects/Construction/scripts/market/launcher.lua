require("market/controller")

open_market()
