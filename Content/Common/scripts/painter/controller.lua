-- What the buildings around the farm look like: a sheet, or "" for a picture of its own, and the picture or layout.

local houses = {
    fish_birdge = "fish_birdge.ccbi",
    lab = "lab.ccbi",
    lab_barn = "lab_barn.ccbi",
    rare_seed = "rare_seed.ccbi",
    level_reward = "level_reward.png",
    activity_house = "activity_house.png",
    achievement_house = "achievement_house.png",
    tip_board = "tip_board.ccbi",
    pet_team = "pet_team.ccbi",
}

function PainterController_getBuildCCBIName(building)
    local house = houses[building]
    if house then
        return "", "houses/" .. house
    end
end

--- Nobody has painted a building yet.
function PainterController_getSkinId()
    return 0
end

function PainterController_useGift() end
