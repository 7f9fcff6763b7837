/*
 * Registers two layers with the script engine, both in the module "Game". Constructing the two
 * constants during static initialization does the work. HUDLayer hands its member functions over
 * as they are, whereas the task column goes through two small lambdas that turn its visibility
 * enumeration into a plain flag.
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Task/UI/CTaskTableLayer.h"

// Each string is the name that a script calls, so a C++ method can be renamed here without
// touching scripts as long as its string stays the same.
static const auto hudBinding = engine::ScriptClass<HUDLayer, engine::Layer>("Game", "HUDLayer")
                                   .method("menuCallback", &HUDLayer::menuCallback)
                                   .method("getTaskTableLayer", &HUDLayer::getTaskTableLayer)
                                   .method("setPromotionBtn", &HUDLayer::setPromotionBtn)
                                   .method("updatePromotionBtn", &HUDLayer::updatePromotionBtn)
                                   .method("updateNoviceDiscountLabel", &HUDLayer::updateNoviceDiscountLabel)
                                   .method("updatePackageDiscountLabel", &HUDLayer::updatePackageDiscountLabel)
                                   .method("closeNovicePromotionLayer", &HUDLayer::closeNovicePromotionLayer)
                                   .method("updateRCPromotionLabel", &HUDLayer::updateRCPromotionLabel)
                                   .method("runAnimation", &HUDLayer::runAnimation)
                                   .method("startShakeAnimation", &HUDLayer::startShakeAnimation)
                                   .method("removeCollectStoryMenu", &HUDLayer::removeCollectStoryMenu)
                                   .method("getCollectStoryIcon", &HUDLayer::getCollectStoryIcon)
                                   .method("getCollectStoryIconPos", &HUDLayer::getCollectStoryIconPos)
                                   .method("highlightCollectStoryIcon", &HUDLayer::highlightCollectStoryIcon)
                                   .method("addUnlockItemsTip", &HUDLayer::addUnlockItemsTip)
                                   .method("removeUnlockItemsTip", &HUDLayer::removeUnlockItemsTip);

// Only VisibilityExpand reads as expanded. Writing false sets VisibilityCollapse, so a script
// can't choose other visibilities through this pair.
static const auto columnBinding =
    engine::ScriptClass<CTaskTableLayer, engine::Layer>("Game", "CTaskTableLayer")
        .method("isExpanded", [](CTaskTableLayer& column) { return column.getVisibility() == VisibilityExpand; })
        .method("setExpanded", [](CTaskTableLayer& column, bool isExpanded)
                { column.setVisiblity(isExpanded ? VisibilityExpand : VisibilityCollapse); });
