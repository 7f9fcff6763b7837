--- Who was away for a month is welcomed with presents, once, and offered a story.
local longAbsence = 30 * 86400
local story = 161
local presents = { coins = 500, op = 5, rc = 3, [3201] = 2, [3202] = 2, [3203] = 2, [3204] = 1, [3205] = 2 }

catchups[#catchups + 1] = function(time)
    local last = player.server.last_visit or time
    player.come_back = player.come_back or {}
    if time - last >= longAbsence then
        player.welcomeback = { index = tostring(time), reward = copy(presents) }
        player.come_back.story = story
    end
    player.server.last_visit = time
end

function action.appendComebackStory(p) player.story_data[p.story_id], player.come_back.story = {}, nil end
function action.dropComebackStory() player.come_back.story = nil end

function action.welcomebackReward(p)
    local grant = player.welcomeback
    if not grant or tostring(p.index) ~= tostring(grant.index) then return end
    for name, count in pairs(grant.reward) do storeOrReward(name, count) end
    player.welcomeback = nil
end
