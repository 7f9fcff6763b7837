-- The processing room makes building material of goods.

require("common/jobs")

local jobs = Jobs:new("processing_room", "smelt", "takeSmelted", 2)

function parseDataLua_processing_room(text) jobs:parse(text) end

--- The player taps it.
function open_processing_room() jobs:showRecipes(650012, "processing_title", "processing_make") end

--- Somebody is led to one material.
function Processing_openSmeltLayer(material)
    jobs.chosen = material
    open_processing_room()
end
