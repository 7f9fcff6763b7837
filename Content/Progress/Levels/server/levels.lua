local lastLevel = 200

--- What a level gives or announces: { unlockLevel = 5, reward_id = 101, reward_quantity = 3 } or, for a thing in the shop,
--- { unlockLevel = 5, store_guide = 101, text = "Now you can …" }.
previews = {
    [8] = { unlockLevel = 7, reward_id = 3201, reward_quantity = 3, text = "Nails for whatever you build next." },
    [9] = { unlockLevel = 8, store_guide = 650006, text = "A coffee house for guests with time." },
    [10] = { unlockLevel = 9, reward_id = 3203, reward_quantity = 2, text = "Bricks that hold for a hundred years." },
}

--- Each level takes a little longer than the one before.
function request.get_config()
    local config, levels = read("mobilegateway.php/get_config.json") or {}, {}
    for level = 1, lastLevel do
        levels[level] = copy(previews[level] or {})
        levels[level].max_exp = 25 * level * (level + 1)
    end
    config.level = { data = { data_config = levels } }
    return config
end

--- The rewards of levels that were reached wait until the player takes them.
local function addRewards()
    player.level_reward = player.level_reward or list()
    for level = (player.server.rewarded_level or player.level) + 1, player.level do
        if previews[level] and previews[level].reward_id then player.level_reward:insert(level) end
    end
    player.server.rewarded_level = player.level
end
catchups[#catchups + 1] = addRewards

function action.getLevelReward(p)
    addRewards()
    add(player.gifts, previews[p.level].reward_id, previews[p.level].reward_quantity)
    for place, level in ipairs(player.level_reward) do
        if level == p.level then return player.level_reward:remove(place) end
    end
end

function action.levelUpCrops(p)
    for _, crop in ipairs(p.itemArr) do add(player.gifts, crop) end
end

--- Each level above the usual ones is a point in the bank of experience.
local usualLevels = 150

function action.exchangeExperience(p)
    local bank = player.experience_bank
    local present = bank.presents[p.present]
    if bank.claimed + present.points > player.level - usualLevels then error("there are too few points") end
    bank.claimed = bank.claimed + present.points
    storeOrReward(present.item, present.count)
end
