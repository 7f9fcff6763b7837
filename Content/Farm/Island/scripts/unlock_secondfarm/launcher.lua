require("unlock_secondfarm/controller")

openWayToIsland()
