-- The cooking festival: what the player's table serves, and how often he has eaten at others' today.

require("common/data")
require("common/window")

local text = window.text
local festivalTable = 2661
local festival -- as the server has told it

function CookActivity_ShouldShowTips() return false end
function DHT_GetEatCloseFriendXP() return 5 end
function updateStatus() return 1 end
function cleanData() festival = nil end
function onRequestFinished(_, reply)
    festival = readData(reply)
    return true
end

--- The table asks for the window twice: at once, and when the server has answered.
function showFestival()
    if not festival or not festival.dish then return end
    window.list { name = "cook_activity", title = "cook_activity_title", rows = function()
        return { { icon = festival.dish, note = text("cook_activity_serves") },
            { icon = festivalTable, name = text("cook_activity_eat"), caption = "cook_activity_visit",
                note = text("cook_activity_eaten_today", festival.eaten, festival.limit),
                pressed = function()
                    window.close()
                    GameScene:sharedInstance():showNeighborLayer()
                end } }
    end }
end
