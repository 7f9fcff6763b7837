-- What the workshop builds.

require("common/jobs")

WorkshopContext = { m_reopen = 0 }

local jobs = Jobs:new("workshop", "workshopProduce", "workshopGet", 2)

function parseDataLua_workshop(text) jobs:parse(text) end
function setSelProductForWorkshop(product) jobs.chosen = product end
function showWorkshopWindow() jobs:showRecipes(610000, "workshop_title", "workshop_make", "WorkshopLayer") end
