--- The player taps the fortune wheel.
require("lucky_wheel/controller")

if GlobalData:instance():isMyFarm() then
    GameScene:sharedInstance():showPanel(FortuneWheelLayer:create(), "FortuneWheelLayer")
else
    sayMissing()
end
