require("labBarn/controller")

showLabBarn()
