-- The player's portrait leads to the farm's name and to the sign at its gate.

local panel = CSettingChangeNameLayer:create()
if panel then
    GameScene:sharedInstance():addChild(panel, 10)
end
