/*
 * Shows the goods of a machine that exceed its own places, and passes taps on its buttons on to
 * that machine. It stores no goods: updateInput and updateOutput read the machine's lists afresh
 * and draw the part that getExtra cuts out, so they have to run whenever the machine, its goods or
 * the attachment change. The buttons work only on the player's own farm and are switched with the
 * attachment and the map state. A tap on a detached plug-in selects the plug-in itself.
 */
#include "Game/Objects/NewMachines/NewMachineCapacityPlugIn.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineViewParts.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <algorithm>
#include <string_view>

using engine::MenuItemImage;
using engine::Node;

NewMachineCapacityPlugIn::NewMachineCapacityPlugIn(AreaData* record)
    : NewMachineTrayPlugIn(record),
      m_increase(controllers()->getCombineController()->getIncreaseQueueCount(record->getId()))
{
}

NewMachineCapacityPlugIn::~NewMachineCapacityPlugIn() = default;

// Takes the names input0ItemImage, input0Area and so on, up to the number of places. Other names,
// and other targets, go on to the base class, which has to get them for the tray to be filled.
bool NewMachineCapacityPlugIn::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    const std::string_view member = name;
    for (size_t input = 0; target == this && input < places; ++input)
    {
        const std::string start = "input" + std::to_string(input);
        if (member == start + "ItemImage")
            takeMember(m_inputButtons[input], node, name);
        else if (member == start + "Area")
            m_inputAreas[input] = node;
        else
            continue;
        return true;
    }
    return NewMachineTrayPlugIn::onAssignCCBMemberVariable(target, name, node);
}

// What lies in it

bool NewMachineCapacityPlugIn::isWorkingFor(int machineObjectId)
{
    return m_machine && m_machine->m_areaData->getObjectId() == machineObjectId;
}

void NewMachineCapacityPlugIn::updateInput(int machineObjectId)
{
    if (isWorkingFor(machineObjectId))
        updateInput();
}

void NewMachineCapacityPlugIn::updateOutput(int machineObjectId)
{
    if (isWorkingFor(machineObjectId))
        updateOutput();
}

// The first goods lie in the machine itself, and the next m_increase ones here. If places is 3 and
// m_increase 2, six goods give the fourth and fifth; three or fewer give none. A negative increase
// counts as 0, which keeps the sum from wrapping around as an unsigned number.
std::vector<int> NewMachineCapacityPlugIn::getExtra(const std::vector<int>& goods) const
{
    const size_t end = std::min(goods.size(), places + static_cast<size_t>(std::max(0, m_increase)));
    return end > places ? std::vector<int>(goods.begin() + places, goods.begin() + static_cast<int>(end))
                        : std::vector<int>();
}

void NewMachineCapacityPlugIn::updateInput()
{
    // The areas are emptied before the check below, so the materials vanish when the plug-in is
    // detached.
    for (const auto& area : m_inputAreas)
        if (area)
            area->removeAllChildren();
    if (!isObjectAttached() || !m_machine)
        return;
    const auto inputs = static_cast<size_t>(m_machine->m_areaData->get_all_rawMaterials()->count());
    for (size_t input = 0; input < std::min(inputs, places); ++input)
    {
        // Materials are drawn from sprites named after the plug-in's id, products in updateOutput
        // from those named after the machine's id.
        const std::vector<int> extra = getExtra(m_machine->getCurrRawMaterials(static_cast<int>(input)));
        if (Node* const area = m_inputAreas[input])
            NewMachineViewParts::addMaterials(area, std::to_string(getId()) + "_input" + std::to_string(input) + "_",
                                              extra);
    }
}

void NewMachineCapacityPlugIn::updateOutput()
{
    clearTray();
    if (!isObjectAttached() || !m_machine)
        return;
    size_t place = 0;
    for (const int product : getExtra(m_machine->getCurrProduct()))
        showInTray(place++, std::to_string(m_machine->getId()) + "_output_" + std::to_string(product) + ".png");
}

// Its machine

void NewMachineCapacityPlugIn::updatePlugInWithMachine(NewMachine* machine, bool attached)
{
    // The base class comes first, since both updates read the machine and the attachment.
    NewMachinePlugIn::updatePlugInWithMachine(machine, attached);
    updateInput();
    updateOutput();
}

void NewMachineCapacityPlugIn::objectAttached(AreaBase* base)
{
    NewMachinePlugIn::objectAttached(base);
    enableAllMenu(true);
}

void NewMachineCapacityPlugIn::objectDetached()
{
    NewMachinePlugIn::objectDetached();
    enableAllMenu(false);
}

/// Its machine has worked on while the player was on the other farm.
void NewMachineCapacityPlugIn::resume()
{
    NewMachineTrayPlugIn::resume();
    updateInput();
    updateOutput();
}

// Taps on it are taps on the machine

std::vector<MenuItemImage*> NewMachineCapacityPlugIn::getButtons() const
{
    // Entries are null where the layout has no such button, so callers have to check each one.
    return {m_inputButtons[0], m_inputButtons[1], m_inputButtons[2], m_outputButton};
}

engine::MenuHandler NewMachineCapacityPlugIn::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    const std::string_view selector = name;
    if (target != this)
        return {};
    if (selector == "onInput0Clicked")
        return {this, &NewMachineCapacityPlugIn::onInput0Clicked};
    if (selector == "onInput1Clicked")
        return {this, &NewMachineCapacityPlugIn::onInput1Clicked};
    if (selector == "onInput2Clicked")
        return {this, &NewMachineCapacityPlugIn::onInput2Clicked};
    if (selector == "onOutputClicked")
        return {this, &NewMachineCapacityPlugIn::onOutputClicked};
    return {};
}

void NewMachineCapacityPlugIn::enableAllMenu(bool enabled)
{
    // On another player's farm the buttons stay off, whatever the caller asks for.
    for (MenuItemImage* const button : getButtons())
        if (button)
            button->setEnabled(enabled && GlobalData::instance()->isMyFarm());
}

void NewMachineCapacityPlugIn::onMapStateChanged(int state)
{
    // Leaving the normal state turns the buttons off in any case; coming back turns them on only
    // if the plug-in is attached.
    if (state != GameMapState_normal || isObjectAttached())
        enableAllMenu(state == GameMapState_normal);
}

bool NewMachineCapacityPlugIn::acceptsTap()
{
    // True guarantees that m_machine is set, and both click handlers rely on that.
    if (isObjectAttached())
        return m_machine;
    if (GameMap* const map = mapOnScreen())
    {
        // A detached plug-in is handled like any object on the map: the touch is marked as used
        // and the plug-in gets selected. Its buttons then go off, so later taps no longer end here
        // until something enables them again.
        map->setAreaBaseHandledTouch(true);
        map->onMapObjSelected(this);
    }
    enableAllMenu(false);
    return false;
}

void NewMachineCapacityPlugIn::onInputClicked(int input)
{
    if (acceptsTap())
        m_machine->onInputClicked(input);
}

void NewMachineCapacityPlugIn::onOutputClicked(engine::Object*)
{
    if (acceptsTap())
        m_machine->onOutputClicked();
}
