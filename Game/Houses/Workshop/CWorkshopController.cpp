/*
 * Keeps the workshop's reopen value in a Lua table instead of in C++, and opens the panel of the
 * workshop on the map.
 */
#include "Game/Houses/Workshop/CWorkshopController.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Houses/Workshop/CWorkshop.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr const char* table = "WorkshopContext"; ///< of the feature's scripts
constexpr const char* field = "m_reopen";

bool hasScripts()
{
    return getApp()->getLuaService()->getEnabled() && getApp()->getFeatureManager()->getFeature("workshop");
}
}

void CWorkshopController::setWorkshopReopen(int type)
{
    if (hasScripts())
        getApp()->getLuaService()->setIntValueToLuaTable(table, field, type);
}

int CWorkshopController::getWorkshopReopen()
{
    // Without the scripts the answer is 0, the same as the default passed for the read.
    return hasScripts() ? getApp()->getLuaService()->getIntValueFromLuaTable(table, field, 0) : 0;
}

void CWorkshopController::reopenUI()
{
    // Null if the area is missing or of another type; the reopen value then stays as it is.
    auto* const workshop = dynamic_cast<CWorkshop*>(CGameMapHelper::getArea(CWorkshop::itemId));
    if (!workshop)
        return;
    // Reset before opening, so whatever openUI runs already finds 0.
    setWorkshopReopen(0);
    workshop->openUI();
}
