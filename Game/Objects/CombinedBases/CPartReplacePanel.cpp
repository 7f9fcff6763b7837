/*
 * Asks the player to confirm swapping one part of a combined base for another, and shows both
 * icons, both names and the charm points before and after. init() builds the view from ids fixed
 * at creation; setComponentItem() then records the part and what the player holds at that moment.
 * Both buttons and the back key end in answer(), which passes the reply to the combine controller
 * only while the same object is still held, then starts the "close" sequence. The panel leaves the
 * scene when that sequence ends, and onExit() resets the combining if no reply was passed on.
 */
#include "Game/Objects/CombinedBases/CPartReplacePanel.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
constexpr engine::Color3B brown{153, 51, 0};

CombineController* combining()
{
    return controllers()->getCombineController();
}

/// What the player moves or places.
AreaBase* getHeldObject()
{
    // A moved object wins over a floating one. Without a map the result is null.
    GameMap* const map = mapOnScreen();
    AreaBase* const moved = map ? map->getMovingObj() : nullptr;
    return moved || !map ? moved : map->getFloatingObj();
}

CFontManager::fontConfig inBrown(CFontManager::fontConfig font)
{
    // The font came in by value, so the caller's own copy keeps its colour.
    font.color = brown;
    return font;
}
}

CPartReplacePanel* CPartReplacePanel::create(int baseItemId, int slot, int currentItemId, int newItemId)
{
    auto* const panel = new CPartReplacePanel(baseItemId, slot, currentItemId, newItemId);
    return engine::autoreleased(panel, panel->init());
}

CPartReplacePanel::CPartReplacePanel(int baseItemId, int slot, int currentItemId, int newItemId)
    : m_baseItemId(baseItemId), m_slot(slot), m_currentItemId(currentItemId), m_newItemId(newItemId)
{
}

CPartReplacePanel::~CPartReplacePanel() = default;

bool CPartReplacePanel::init()
{
    if (!CPanel::init())
        return false;
    addMask();
    // Loading fills m_nodes through onAssignCCBMemberVariable() and provides m_animations, so the
    // texts, icons and numbers below must come after it.
    if (!addPanelLayout(*this, "super_decorations.ccbi", m_animations, false))
        return false;
    initTexts();
    initIcon("iconNode1", m_currentItemId);
    initIcon("iconNode2", m_newItemId);
    initCharmPoints();
    return true;
}

bool CPartReplacePanel::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CPartReplacePanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::string_view selector(name);
    if (selector == "onMenuItemCancel")
        return {this, &CPartReplacePanel::onMenuItemCancel};
    if (selector == "onMenuItemConfirm")
        return {this, &CPartReplacePanel::onMenuItemConfirm};
    return {};
}

void CPartReplacePanel::setComponentItem(AreaBase* part)
{
    m_part = part;
    // Taken once, when the question is put, so that answer() can tell whether the hand has changed
    // since. Null is a valid value here.
    m_held = getHeldObject();
}

// What it shows

void CPartReplacePanel::initTexts()
{
    CFontManager& fonts = *CFontManager::shareFontManager();
    addCaption(m_nodes.get("titleNode"), Zentik::localized("super_deco_replace_title"),
               inBrown(fonts.getPanelTitleFont(24, false)));
    const StoreData* const current = GlobalData::instance()->getStoreData(m_currentItemId);
    const StoreData* const next = GlobalData::instance()->getStoreData(m_newItemId);
    // The sentence needs both names; if either item has no store data, the description stays
    // empty.
    if (current && next)
        addCaption(m_nodes.get("descNode"),
                   Zentik::getFilledText("super_deco_replace_des", {current->getName(), next->getName()}),
                   inBrown(fonts.getPanelTitleFont(13, false)));

    const CFontManager::fontConfig font = fonts.getButtonFont(13);
    if (auto* const cancel = m_nodes.get<engine::MenuItemSprite>("cancelBtn"))
        menuItemAddFontAndSelected("cancel", font.fontFile, font.size, cancel, true, false);
    if (auto* const confirm = m_nodes.get<engine::MenuItemSprite>("confirmBtn"))
        menuItemAddFontAndSelected("OK", font.fontFile, font.size, confirm, true, false);
}

void CPartReplacePanel::initIcon(const char* name, int itemId)
{
    Node* const area = m_nodes.get(name);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    IconNode* const icon = IconNode::create(size);
    icon->setIcon(IconType_Item, itemId);
    icon->setPosition(size.width / 2, size.height / 2);
    area->addChild(icon);
}

void CPartReplacePanel::initCharmPoints()
{
    const int current = GlobalData::instance()->getPlayerData()->getCharmPoint();
    // Only a forecast for display; the player's points are not changed here.
    const int after = calcCharmPointsAfterReplace(current);
    const CFontManager::fontConfig font = inBrown(CFontManager::shareFontManager()->getBodyTextFont(true));
    addCaption(m_nodes.get("cpNode1"), std::to_string(current), font, engine::HorizontalAlignment::Left);
    addCaption(m_nodes.get("cpNode2"), std::to_string(after), font, engine::HorizontalAlignment::Left);
    const auto show = [this](const char* mark, bool visible)
    {
        // The comparisons below exclude each other, so one of the three marks is visible at a
        // time. A mark absent from the layout is skipped.
        if (Node* const node = m_nodes.get(mark))
            node->setVisible(visible);
    };
    show("upNode", after > current);
    show("downNode", after < current);
    show("unChangeNode", after == current);
}

int CPartReplacePanel::calcCharmPointsAfterReplace(int current) const
{
    const CombineConfig* const config = combining()->getCombineConfig(m_baseItemId);
    if (!config)
        return current;
    // With 500 points, an old part that adds 20 in this slot and a new one that adds 35, this
    // gives 500 - 20 + 35 = 515. A part not listed for the slot counts as 0.
    const int after = current - config->getChildItemExtraCP(m_currentItemId, m_slot) +
                      config->getChildItemExtraCP(m_newItemId, m_slot);
    // What is only moved gives its own charm already.
    GameMap* const map = mapOnScreen();
    const StoreData* const item = GlobalData::instance()->getStoreData(m_newItemId);
    if (!map || map->getState() == GameMapState_move || !item)
        return after;
    // A limit of 0 or less means that every copy counts. With a limit of 3, two copies on the map
    // still let the new one add its own charm, while three do not: 515 becomes 525 for an item
    // worth 10, or stays 515.
    const int limit = item->getCPValidInstCnt();
    const bool givesCharm = limit <= 0 || CGameMapHelper::getItemCountOnMap(m_newItemId, false) < limit;
    return after + (givesCharm ? item->getCharmPointIfhas() : 0);
}

// On and off the stage

void CPartReplacePanel::onEnter()
{
    CPanel::onEnter();
    // Set before the sequence starts, because the end of "open" is reported to this delegate and
    // leads to afterShow().
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void CPartReplacePanel::onExit()
{
    // From here on a running sequence must not report to a panel that is off the stage.
    m_animations->setDelegate(nullptr);
    if (!m_isAnswered) // another panel took its place, or the farm is loaded anew
        combining()->resetCombining();
    CPanel::onExit();
}

void CPartReplacePanel::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence(name);
    // The end of "close" is what removes the panel; willClose() merely starts that sequence.
    if (sequence == "open")
        afterShow();
    else if (sequence == "close")
        GameScene::sharedInstance()->closePanel("CPartReplacePanel");
}

void CPartReplacePanel::willClose(float)
{
    if (willBeClosed())
        return;
    // Marked before the animation runs, so that further calls return above and "close" is not
    // started twice. The mark also blocks later answers.
    setWillClosed();
    m_animations->runAnimationsForSequenceNamed("close");
}

/// The part that hangs in the air needs an answer.
bool CPartReplacePanel::respondToBackBtn()
{
    onMenuItemCancel(nullptr);
    return true;
}

void CPartReplacePanel::onMenuItemCancel(engine::Object*)
{
    answer(&CombineController::cancelCombineObject);
}

void CPartReplacePanel::onMenuItemConfirm(engine::Object*)
{
    answer(&CombineController::confirmCombineObject);
}

void CPartReplacePanel::answer(void (CombineController::*reply)())
{
    // A second tap during the closing animation stops here, so the controller gets one reply at
    // most.
    if (willBeClosed())
        return;
    playClick();
    // A new level or a finished story may have ended the move meanwhile.
    m_isAnswered = m_held.get() == getHeldObject();
    // Null equals null, so the reply also goes through when the hand was empty at the start and
    // still is. If the hand has changed, no reply is sent and onExit() resets the combining
    // instead.
    if (m_isAnswered)
        (combining()->*reply)();
    willClose();
}
