require("collectable_house/controller")
