--- The player taps the fortune wheel.
require("lucky_wheel/controller")
require("common/note")

if GlobalData:instance():isMyFarm() then
    GameScene:sharedInstance():showPanel(FortuneWheelLayer:create(), "FortuneWheelLayer")
else
    showNote(window.text("neighbor_is_not_seed"))
end
