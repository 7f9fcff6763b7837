/*
 * Collects the tray's nodes from a layout, draws goods into them and lets touches on the buttons
 * reach the farm as well. The nodes have to be assigned by name before onEnter, which orders them,
 * may add an effect beside each and schedules the touch set-up. After that, clearTray and
 * showInTray work on areas and effects by the same place number. A derived class adds its reaction
 * to the state of the map and can widen the set of buttons.
 */
#include "Game/Objects/NewMachines/NewMachineTrayPlugIn.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/Machines/MachineOutputEffect.h"
#include "Game/Objects/NewMachines/NewMachineViewParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Widget/Pieces.h"

#include <string_view>

using engine::MenuItemImage;
using engine::Node;
using namespace NewMachineViewParts;

NewMachineTrayPlugIn::NewMachineTrayPlugIn(AreaData* record) : NewMachinePlugIn(record) {}

NewMachineTrayPlugIn::~NewMachineTrayPlugIn() = default;

bool NewMachineTrayPlugIn::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    const std::string_view member = name;
    // Other targets are refused before their names are looked at, so a nested object with equal
    // names can't overwrite the members here.
    if (target != this)
        return false;
    if (member == "outputItemImage")
    {
        takeMember(m_outputButton, node, name);
        return true;
    }
    // With three places this matches output0Area to output2Area; output3Area would go on to the
    // base class.
    for (size_t place = 0; place < places; ++place)
        if (member == "output" + std::to_string(place) + "Area")
        {
            m_outputAreas[place] = node;
            return true;
        }
    return NewMachinePlugIn::onAssignCCBMemberVariable(target, name, node);
}

// On the map

void NewMachineTrayPlugIn::onEnter()
{
    constexpr float delay = 0.1f; ///< the menus have to be on the stage
    NewMachinePlugIn::onEnter();
    // Undone in onExit, so the map's state is followed just while the plug-in is on the stage.
    getApp()->getEventCenter()->sigMapStateChanged.connect(this, &NewMachineTrayPlugIn::onMapStateChanged);
    scheduleOnce({this, &NewMachineTrayPlugIn::letTouchesThrough}, delay);
    orderTray(m_outputAreas);
    if (GlobalData::instance()->getConfigData()->getShowOutputEffect())
        addOutputEffects();
}

void NewMachineTrayPlugIn::onExit()
{
    getApp()->getEventCenter()->sigMapStateChanged.disconnect(this);
    NewMachinePlugIn::onExit();
}

void NewMachineTrayPlugIn::addOutputEffects()
{
    constexpr int behindTheGoods = 10;
    // A place whose effect still exists is passed over, so entering the stage again doesn't stack
    // a second one.
    for (size_t place = 0; place < places; ++place)
    {
        Node* const area = m_outputAreas[place];
        MachineOutputEffect* const effect =
            area && area->getParent() && !m_outputEffects[place] ? MachineOutputEffect::create() : nullptr;
        if (!effect)
            continue;
        // Gives the middle of the area in its parent's coordinates. An area of 40 by 20 at (100,
        // 50) with its anchor at (20, 10) has its corner at (80, 40) and its middle at (100, 50).
        effect->setPosition(area->getPosition() - area->getAnchorPointInPoints() + middleOf(*area));
        // The effect is a sibling of the area, not its child, since clearTray removes all children
        // of the area.
        area->getParent()->addChild(effect, behindTheGoods);
        m_outputEffects[place] = effect;
    }
}

// Buttons

std::vector<MenuItemImage*> NewMachineTrayPlugIn::getButtons() const
{
    return {m_outputButton};
}

/// A finger that rests on a button picks the plug-in up, so the farm has to feel it, too.
void NewMachineTrayPlugIn::letTouchesThrough(float)
{
    for (MenuItemImage* const button : getButtons())
    {
        // A missing button, or one whose parent is no menu, is left as it is.
        auto* const menu = button ? dynamic_cast<engine::Menu*>(button->getParent()) : nullptr;
        if (!menu)
            continue;
        button->setMethodOwner(this);
        // The button is its own argument; menuItemSelectedCallback relies on this when it casts
        // the pointer back.
        button->setUserArg(button);
        button->setSelectedMethod(&NewMachineTrayPlugIn::menuItemSelectedCallback);
        GameUtil::setSwallowTouchEventEnabled(menu, false);
    }
}

void NewMachineTrayPlugIn::menuItemSelectedCallback(void* button)
{
    GameMapLongPressHandleLayer* const longPress = GameMapLongPressHandleLayer::getInstance();
    // The long press needs the player's own farm in its normal state, but the map is told of the
    // handled touch in either case.
    if (longPress && GlobalData::instance()->isMyFarm() && getMapState() == GameMapState_normal)
        longPress->setTouchedMenuAndAreaBase(static_cast<MenuItemImage*>(button), this);
    if (GameMap* const map = mapOnScreen())
        map->setAreaBaseHandledTouch(true);
}

// Goods

void NewMachineTrayPlugIn::clearTray()
{
    for (size_t place = 0; place < places; ++place)
    {
        if (m_outputAreas[place])
            m_outputAreas[place]->removeAllChildren();
        // Hidden rather than removed, so that showInTray can use the same effect again.
        if (m_outputEffects[place])
            m_outputEffects[place]->setVisible(false);
    }
}

void NewMachineTrayPlugIn::showInTray(size_t place, const std::string& frame)
{
    // A place of 3 or more, or one that the layout lacks, ends as null and the call does nothing.
    Node* const area = place < places ? m_outputAreas[place].get() : nullptr;
    if (!area)
        return;
    addToMiddle(area, frame);
    MachineOutputEffect* const effect = m_outputEffects[place];
    if (!effect)
        return;
    effect->setVisible(true);
    // Fitted to the area at each showing, after the effect has become visible.
    effect->addjustScale(area->getContentSize());
}
