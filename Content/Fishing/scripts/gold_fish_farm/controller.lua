-- The sample farm has no skills of net fishing. Nets work as on a farm without.

function FishingWharf_OnEnter() end
function FishingWharf_OnExit() end

--- Seconds until a net is full, and how many fish it brings.
function getNetFishTime(net) return 120 end
function getNetFishGetCount(net) return GlobalData:instance():getStoreData(net):getIntValue("catch") end
--- Seconds that one OP skips.
function getNetFishOPTime() return 30 end

--- The first nets of a day belong to the rich season; then a day has its limit.
function getNetFishAbundantTimes() return 2 end
function getNetFishProportion() return 0.5 end
function getNetFishForbid() return 30 end

--- Each net has its rod.
local rodOfNet = { [700064] = 700009, [700065] = 700010, [700066] = 700011 }
function getRelatFishRod(net) return rodOfNet[net] or 0 end
function getRelatFishNet(rod)
    for net, itsRod in pairs(rodOfNet) do
        if itsRod == rod then return net end
    end
    return 0
end

function getNetBaitContainerModify() return 1 end

--- What isn't there can't rise any further.
function IsSkillReachMaxLevel(skill) return true end
function getNetBoostSkillEnabled() return true end

function getCanNetFishBoost(float) return true end
function getNetFishBoostBait(float) return 3 end
--- The item that a boost takes beside bait, and how many: some dough.
function getNetFishBoostAdditional(float) return 2604, 1 end
function getNetFishBoostFishes(float)
    local fish = Array:create()
    for id in GlobalData:instance():getStoreData(float):getStringValue("lures"):gmatch("%d+") do
        fish:addObject(String:create(id))
    end
    return fish
end
