/*
 * Shows the by-products that lie in the plug-in's own area data and lets the player take them out,
 * the newest first. The tray is a picture of curr_products: whatever changes that array has to
 * call updateOutput afterwards. A tap leads through onOutputClicked to collectProduct, which
 * checks the room, saves the action, moves the goods to the barn and redraws the tray. When the
 * machine goes and the plug-in stands alone, the same method empties the tray without a tap.
 */
#include "Game/Objects/NewMachines/NewMachineByproductPlugIn.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineViewParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <string_view>

NewMachineByproductPlugIn::NewMachineByproductPlugIn(AreaData* record) : NewMachineTrayPlugIn(record) {}

// What lies in it

void NewMachineByproductPlugIn::updateOutput(int machineObjectId)
{
    if (isObjectAttached() && m_machine && m_machine->m_areaData->getObjectId() == machineObjectId)
        updateOutput();
}

// Clears the tray before it looks at the attachment, so a detached plug-in ends up empty. Product
// 12 in a plug-in with id 7 is drawn from "7_output_12.png".
void NewMachineByproductPlugIn::updateOutput()
{
    clearTray();
    if (!isObjectAttached())
        return;
    size_t place = 0;
    for (const int product : numbersOf(m_areaData->curr_products))
        showInTray(place++, std::to_string(getId()) + "_output_" + std::to_string(product) + ".png");
}

// Only goods of the lab barn are checked here; all others are let through. The free space has to
// reach the move factor of the area data, not just 1.
bool NewMachineByproductPlugIn::hasRoomFor(const StoreData& item)
{
    if (!item.isInLabBarn() ||
        LabBarnController::instance()->getAvailableCapacity() >= m_areaData->getMoveTobarFactor())
        return true;
    showTextAnimation(Zentik::localized("rare_barn_over_limit"), false, false);
    return false;
}

void NewMachineByproductPlugIn::collectProduct()
{
    engine::Array* const products = m_areaData->curr_products;
    // The index of the last product is also the number that remains once it is gone: of three
    // products the one at index 2 is taken, and 2 is saved as remain_product_num.
    const int left = products->count() - 1;
    if (left < 0)
        return;
    const int product = numberOf(products->objectAtIndex(left));
    const StoreData* const item = GlobalData::instance()->getStoreData(product);
    // A product without store data can't be paid out. It is removed all the same, or it would
    // block those below it.
    if (!item)
        return products->removeAt(left);
    if (!hasRoomFor(*item))
        return;
    getApp()->getAudioService()->playEffect("collect_product.mp3");
    const std::string id = std::to_string(product);
    // The machine may be gone when the rest is collected, and then 0 is saved in its place.
    const int machine = m_machine ? m_machine->m_areaData->getObjectId() : 0;
    QMGameStateController::instance()->saveAction(
        m_areaData, "items", "collect_extra_product",
        actionParameters({{"last_product", id},
                          {"remain_product_num", std::to_string(left)},
                          {"machine_oid", std::to_string(machine)},
                          {"oid", std::to_string(m_areaData->getObjectId())}}),
        0, 1, true);
    m_areaData->moveToBarn(id.c_str(), 1);
    if (item->isInLabBarn())
        flyToLabBarn(product, 1);
    else
        flyToBarn2(product, false);
    products->removeAt(left);
    updateOutput();
}

// Its machine

/// It remembers the machine when it leaves the base, for what it still holds.
void NewMachineByproductPlugIn::updatePlugInWithMachine(NewMachine* machine, bool attached)
{
    // The base class is told true even when the machine leaves, so that m_machine is still there
    // for the actions saved below.
    NewMachinePlugIn::updatePlugInWithMachine(machine, true);
    if (attached || isObjectAttached())
        return updateOutput();
    // What finds no room in its barn stays, and so does all below it.
    const engine::Array* const products = m_areaData->curr_products;
    // Each round has to remove one product, or the loop ends. With three products and no room for
    // the first, the count stays 3 while left drops to 2, so the player is told once and not three
    // times.
    for (int left = products->count(); left > 0 && products->count() == left; --left)
        collectProduct();
}

void NewMachineByproductPlugIn::objectAttached(AreaBase* base)
{
    NewMachinePlugIn::objectAttached(base);
    enableTray(true);
}

/// Its machine has worked on while the player was on the other farm.
void NewMachineByproductPlugIn::resume()
{
    NewMachineTrayPlugIn::resume();
    updateOutput();
}

// The button

engine::MenuHandler NewMachineByproductPlugIn::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target == this && std::string_view(name) == "onOutputClicked")
        return {this, &NewMachineByproductPlugIn::onOutputClicked};
    return {};
}

void NewMachineByproductPlugIn::enableTray(bool enabled)
{
    if (m_outputButton)
        m_outputButton->setEnabled(enabled);
}

void NewMachineByproductPlugIn::onMapStateChanged(int state)
{
    // Any state other than normal turns the button off. Back in the normal state it is turned on
    // only for an attached plug-in; a detached one keeps what it had.
    if (state != GameMapState_normal || isObjectAttached())
        enableTray(state == GameMapState_normal);
}

void NewMachineByproductPlugIn::onOutputClicked(engine::Object*)
{
    if (isObjectAttached() && NewMachineViewParts::getMapState() == GameMapState_normal)
        collectProduct();
}
