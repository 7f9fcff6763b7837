/*
 * Creates the workshop building and joins it to the scripted workshop feature, while its general
 * behaviour stays with the base class.
 */
#include "Game/Houses/Workshop/CWorkshop.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"

CWorkshop* CWorkshop::create(AreaData* record)
{
    auto* const workshop = new CWorkshop(record);
    // Initialising is kept out of the constructor because it can fail, and a constructor could not
    // return null.
    return engine::autoreleased(workshop, workshop->init());
}

CWorkshop::CWorkshop(AreaData* record) : ConstructableBuilding(record, "610000") {}

void CWorkshop::openUI()
{
    // Fetched before the base class opens the panel, so m_feature is already set when that code
    // runs.
    m_feature = getApp()->getFeatureManager()->getFeature("workshop");
    ConstructableBuilding::openUI();
}

// Only forwards, but gives the binding below a member pointer of this class's own type.
void CWorkshop::runAnimation(const char* name)
{
    ConstructableBuilding::runAnimation(name);
}

bool CWorkshop::setSelcectProduct(int productId) const
{
    CLuaHelper::Values results;
    return CLuaHelper::executeGlobalFunction("workshop/controller.lua", "setSelProductForWorkshop", {productId},
                                             results, 1);
}

static const auto binding = engine::ScriptClass<CWorkshop, AreaBase>("Game", "CWorkshop")
                                .function("create", &CWorkshop::create)
                                .method("openUI", &CWorkshop::openUI)
                                .method("runAnimation", &CWorkshop::runAnimation);
