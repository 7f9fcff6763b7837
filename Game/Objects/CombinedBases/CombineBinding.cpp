/*
 * Makes the combination classes available to scripts in the "Game" module. Constructing the
 * constants below does the registering, so nothing has to call into this code. Most entries bind a
 * C++ method directly; the two that return results through reference parameters are wrapped in
 * lambdas that hand the results back as tuples.
 */
#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/CombinedBases/CombineController.h"

using engine::ScriptClass;

namespace
{
// Fields are exposed by their C++ names, so renaming one here also changes what scripts must
// write.
const auto part = ScriptClass<ChildItemConfig>("Game", "ChildItemConfig")
                      .field("m_nId", &ChildItemConfig::m_nId)
                      .field("m_nSlotIdx", &ChildItemConfig::m_nSlotIdx)
                      .field("m_nExtraCharmPoint", &ChildItemConfig::m_nExtraCharmPoint);

// Scripts can fill a configuration through addChildItem() as well as read it. getItemsOnSlot()
// gives them item ids as texts, and null for a slot without parts.
const auto config = ScriptClass<CombineConfig>("Game", "CombineConfig")
                        .method("getBaseId", &CombineConfig::getBaseId)
                        .method("isSuperMachine", &CombineConfig::isSuperMachine)
                        .method("setIsSuperMachine", &CombineConfig::setIsSuperMachine)
                        .method("getSlotCount", &CombineConfig::getSlotCount)
                        .method("addChildItem", &CombineConfig::addChildItem)
                        .method("addAnimationCombinations", &CombineConfig::addAnimationCombinations)
                        .method("getItemsOnSlot", &CombineConfig::getItemsOnSlot);

// Offers no method that puts a part in or takes one out; those go through the controller.
const auto record = ScriptClass<CombineData>("Game", "CombineData")
                        .method("getBaseOid", &CombineData::getBaseOid)
                        .method("getBaseId", &CombineData::getBaseOid)
                        .method("getSlotIdxOfItem", &CombineData::getSlotIdxOfItem)
                        .method("getItemInSlot", &CombineData::getItemInSlot)
                        .method("isEmpty", &CombineData::isEmpty)
                        .method("getItemsCount", &CombineData::getItemsCount);

// The texts are the names scripts call. A C++ method can be renamed freely as long as its text
// stays the same.
const auto controller =
    ScriptClass<CombineController>("Game", "CombineController")
        .method("isBaseContainingComponent", &CombineController::isBaseContainingComponent)
        .method("isBaseAndComponentMatch", &CombineController::isBaseAndComponentMatch)
        .method("isItemCombinableBase", &CombineController::isItemCombinableBase)
        .method("isItemCombinableChild", &CombineController::isItemCombinableChild)
        .method("getItemCombinedChildren", &CombineController::getItemCombinedChildren)
        .method("getItemCombinedBase", &CombineController::getItemCombinedBase)
        .method("getOneChildIdOfSlot", &CombineController::getOneChildIdOfSlot)
        .method("getPlugInExtraInputOutput",
                [](CombineController& combining, int plugInItemId, int input, int output)
                {
                    // Input and output are the lambda's own copies, which the call may change. A
                    // script does not see changes to its arguments, so both numbers are returned;
                    // where the call leaves them alone, the script gets back what it passed.
                    combining.getPlugInExtraInputOutput(plugInItemId, input, output);
                    return std::tuple(input, output);
                })
        .method("getCombineConfig", &CombineController::getCombineConfig)
        .method("getCombineData", &CombineController::getCombineData)
        .method("getExtraProductId", &CombineController::getExtraProductId)
        .method("getUpgraderList", &CombineController::getUpgraderList)
        .method("detachComponentWithCharmDecrease", &CombineController::detachComponentWithCharmDecrease)
        .method("getAvailableObj",
                [](CombineController& combining, int itemId, int oid, bool fromWarehouse)
                {
                    combining.getAvailableObj(itemId, oid, fromWarehouse);
                    // As above, oid and fromWarehouse go in as starting values and come back as
                    // results, in this order. Changing the order would swap them for scripts that
                    // unpack the pair.
                    return std::tuple(oid, fromWarehouse);
                })
        .method("tryCombineObject", &CombineController::tryCombineObject)
        .method("setShowPluginTip", &CombineController::setShowPluginTip)
        .method("getShowPluginTip", &CombineController::getShowPluginTip)
        .method("changeMachineProduct", &CombineController::changeMachineProduct)
        .method("getProductId", &CombineController::getProductId)
        .method("getItemCount", &CombineController::getItemCount)
        .method("playCombinAnimationOnUI", &CombineController::playCombinAnimationOnUI)
        .method("removeCombinationIfNeed", &CombineController::removeCombinationIfNeed)
        .method("displayCollectableDecorationState", &CombineController::displayCollectableDecorationState);
}
