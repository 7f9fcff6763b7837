require("common/note")

-- The house where new levels are celebrated. A parcel hangs above it until the player has looked.

local function showParcel()
    local house = LevelRewardBuilding:getInstance()
    if house and GlobalData:instance():isMyFarm() then house:createBubble() end
end

function isNewHandBuildingValid() return true end
onNHBuildingAdded = showParcel
onLevelChangedForNewHand = showParcel
function onBuildingAnimCompleted() end

function onClickNewHandBuilding()
    LevelRewardBuilding:getInstance():removeBubble()
    local scene = GameScene:sharedInstance()
    local panels = scene:getChildCount()
    scene:showLevelPreviewLayer()
    if scene:getChildCount() == panels then
        showNote(getEngine():getLocalizationManager():getString("level_reward_none"))
    end
end

-- The sample farm has no packages for certain levels.
function canUseLevelPackage() return false end
function useLevelPackageGift() end
