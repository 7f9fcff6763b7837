/*
 * Shows what an object under construction still needs, offers to pay for the rest and completes
 * the object. The constructor builds the panel on m_layout: background, cells, finish button, then
 * the head. With an event there is also a countdown, a question mark and a description; without
 * one the object's name is written. Completion runs through checkForCompleteBuilding or
 * buildingCompletedAction, and both copy what they still need before they close the panel, then
 * open the landmark panel if the object has one. The countdown runs from onEnter, once a second.
 */
#include "Game/Objects/Construction/IncompleteBuilding.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/IncompleteBuildingCell.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Landmarks/LandMarkPanel.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Popups/ActMsgLayer.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/CStringBuffer.h"

#include <cstdint>

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
constexpr const char* panelName = "IncompleteBuilding";
constexpr engine::Color3B titleColor{153, 51, 0};
constexpr int questionMarkTag = 3;

/// The text for an item under a key with its number. Null when there is none.
const char* findText(const char* prefix, int itemId)
{
    // localized() hands back the key itself when it has no text for it. The comparison is by
    // content, so a pointer into the local key is never returned.
    const std::string key = prefix + std::to_string(itemId);
    const char* const text = localized(key.c_str());
    return key == text ? nullptr : text;
}

/// Centred, and no wider than told.
Label* addText(Node* node, const std::string& text, int fontSize, const engine::Point& part, float maxWidth)
{
    if (!node)
        return nullptr;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getPanelTitleFont(fontSize, false);
    const Size& size = node->getContentSize();
    // The place is given as a fraction of the node's size: {0.5, 0.95} on a node of 400 by 300
    // becomes (200, 285).
    return addCaption(node, text, {font.fontFile, font.size, titleColor}, {part.x * size.width, part.y * size.height},
                      maxWidth);
}
}

// The object and its area data must exist, since the event is read before the body runs. It has to
// be that early because the cells ask for getEventConfig() in their own constructors.
IncompleteBuilding::IncompleteBuilding(AreaBase* object) : m_eventConfig(object->m_areaData->getEventConfig())
{
    init();
    m_area = object;
    recordAreaCurrentLevelState();
    // Set before the layout loads, so the panel can be found through getSavedIncompleteBuilding()
    // even when loading fails and the constructor returns early.
    savedIncompleteBuilding = this;
    addMask();
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    if (!m_layout.load(this, {this, &IncompleteBuilding::menuCallBack}))
        return;
    if (m_eventConfig)
        addCellsBackground();
    addCells([&](const UpgradeCond& condition) { return new IncompleteBuildingCell(condition, object, this); });

    updateMenuItem();
    getApp()->getEventCenter()->sigIncompleteBuyDone.connect(this, &IncompleteBuilding::completeWarehouse);
    if (m_eventConfig)
    {
        addHead();
        addQuestionMark();
        addEventDescription();
    }
    else
        m_layout.writeName(object->m_areaData->getName());
    m_layout.showHead(object->getId());
    initRcBar();
}

IncompleteBuilding::~IncompleteBuilding()
{
    // A newer panel may have taken the pointer already, and closing the older one must not clear
    // it.
    if (savedIncompleteBuilding == this)
        savedIncompleteBuilding = nullptr;
}

// An item with an event is built in a limited time, and explains itself.

void IncompleteBuilding::addCellsBackground()
{
    Node* const area = m_layout.getArea(MaterialPanelLayout::AreaCards);
    if (!area)
        return;
    area->setPositionY(0.9f * area->getPositionY());
    const Size& size = area->getContentSize();
    engine::NineSliceSprite* const background = makeNineSlice("helicopterorder_panel_7.png");
    // Slightly taller than the cards. With a centred anchor it reaches from 0.53 - 0.525 = 0.005
    // to 0.53 + 0.525 = 1.055 of the area's height, which leaves room at the top for the
    // description.
    background->setContentSize({size.width, 1.05f * size.height});
    background->setPosition(0.5f * size.width, 0.53f * size.height);
    area->addChild(background);
    m_cellsBackground = background;
}

void IncompleteBuilding::addHead()
{
    Node* const header = m_layout.getArea(MaterialPanelLayout::AreaHeader);
    Node* const area = header ? header : getPanel();
    const Node* const title = m_layout.getArea(MaterialPanelLayout::AreaTitle);
    const float width = area->getContentSize().width;
    addText(area, m_area->m_areaData->getName(), 16, {0.5f, 0.95f}, title ? title->getContentSize().width : width);
    const std::string time = getLeftTimeString();
    // An event that is over when the panel opens gets no label, and updateTimeLabel then has
    // nothing to do.
    if (!time.empty())
        m_timeLabel = addText(area, time, 10, {0.5f, 0.9f}, width / 2);
}

std::string IncompleteBuilding::getLeftTimeString()
{
    constexpr int64_t minute = 60;
    constexpr int64_t hour = 60 * minute;
    // Both times are widened to signed 64 bits before the subtraction, so a past end gives a
    // negative number and not a huge one.
    const int64_t left =
        static_cast<int64_t>(m_eventConfig->endTime) - static_cast<int64_t>(QMGameStateController::getServerTime());
    if (left < 1)
        return "";
    // Hours are not split into days: 3725 seconds give 1:02:05, and 90061 give 25:01:01.
    return Zentik::CStringBuffer<32>("%d:%02d:%02d", static_cast<int>(left / hour),
                                     static_cast<int>(left % hour / minute), static_cast<int>(left % minute))
        .toString();
}

void IncompleteBuilding::updateTimeLabel(float)
{
    // When the event ends while the panel is open, the string is empty and the label goes blank.
    if (m_timeLabel)
        m_timeLabel->setString(getLeftTimeString());
}

void IncompleteBuilding::addQuestionMark()
{
    constexpr float outwards = 1.03f;
    if (Node* const close = m_layout.getCloseButton())
    {
        close->setPosition(outwards * close->getPositionX(), outwards * close->getPositionY());
        // Measured after the move outwards, because that move can push the button over the edge. A
        // right edge at 1030 in a window of 1024 moves it back by 6; one inside the window moves
        // it by 0.
        const float right = close->convertToWorldSpace({close->getContentSize().width, 0}).x;
        close->setPositionX(close->getPositionX() - std::max(right - getWindow().width, 0.0f)); // tablets are narrow
    }
    Node* const menu = m_layout.getArea(MaterialPanelLayout::AreaMenu);
    // The same key supplies the message in showGuide, so an object without that text gets no
    // question mark.
    if (!menu || !findText("construction_tutorial_", m_area->getId()))
        return;
    getApp()->getTextureManager()->loadTextureSheet("panelui.plist");
    // Shares its handler with the buttons of the layout, so the tag given below is what tells it
    // apart.
    engine::MenuItemSprite* const question =
        engine::MenuItemSprite::create(getApp()->getTextureManager()->spriteWithFrameNameSafe("message_tips.png"),
                                       nullptr, nullptr, {this, &IncompleteBuilding::menuCallBack});
    const Size& size = getPanel()->getContentSize();
    question->setPosition(0.15f * size.width, 0.95f * size.height);
    menu->addChild(question, 0, questionMarkTag);
}

void IncompleteBuilding::addEventDescription()
{
    const char* const text = findText("intro_key_", m_area->getId());
    if (!text || !m_cellsBackground)
        return;
    if (Label* const label =
            addText(m_cellsBackground, text, 10, {0.1f, 0.98f}, m_cellsBackground->getContentSize().width))
        label->setAnchorPoint({0, 0.5f});
}

void IncompleteBuilding::showGuide()
{
    ActMsgLayer* const message = ActMsgLayer::create();
    if (message && message->addMsg(findText("construction_tutorial_", m_area->getId())))
        addChild(message);
}

// The end of the construction

void IncompleteBuilding::updateMenuItem()
{
    engine::MenuItemSprite* const button = m_layout.getFinishButton();
    if (!button)
        return;
    const int priceType = checkPriceType();
    const int total = getTotalRemainingPrice();
    // A visitor never sees the button. The owner sees it when nothing is left to pay or when the
    // rest is in one currency, as the button has room for one price. A mixed rest hides it until
    // the total falls below 1.
    m_layout.showFinishButton(!GlobalData::instance()->isNeighbor() && (total < 1 || isOneCurrency(priceType)));
    if (!button->isVisible())
        return;
    engine::NineSliceSprite* const grey = makeNineSlice("button_gray0.png");
    grey->setContentSize(button->getContentSize());
    button->setDisabledImage(grey);
    // The price type is a set of flags, and this picks out the one for TC.
    m_layout.writePriceOnFinishButton(total, priceType & PriceTypeTc);
    button->setEnabled(checkCanSkipByRc());
}

bool IncompleteBuilding::checkForCompleteBuilding(int itemId, int count, bool isAfterPurchase)
{
    // Purchases, and objects that still lack something, take the inherited path. What follows
    // handles just an object that is already complete.
    if (isAfterPurchase || !m_area || !checkIsCompleted())
        return IncompleteLevelUpUI::checkForCompleteBuilding(itemId, count, isAfterPurchase);
    // The object has completed itself, and saved it.
    const int builtItem = m_area->getId();
    const bool isLandmark = m_area->m_areaData->getMaxUpDevPoint() >= 1;
    // The item id and the landmark test were copied to locals above, so no member is read once the
    // panel is closed.
    close();
    if (isLandmark)
        LandMarkPanel::show(builtItem, nullptr, true);
    return true;
}

void IncompleteBuilding::buildingCompletedAction()
{
    // Holds the object until the end of the method, since the panel and its m_area may go with
    // close().
    const engine::Ref<AreaBase> object(m_area);
    if (auto* const maker = dynamic_cast<MakerUI*>(object.get()))
        UIFactory::assembleMakerUI(maker);
    else
        UIFactory::assembleAreaBase(object);
    const int itemId = object->getId();
    CTaskService::instance()->onMachineFinishBuilding(std::to_string(itemId));
    if (GameMap* const map = mapOf(object))
        map->setObjectOpacity(object);
    object->performCustomActions(1);
    object->setUnderConstruction(false);

    // Copied for the same reason: the callback is a member of the panel but is called after
    // close(). It gets the real id of the area data, while the landmark panel gets the item id.
    const engine::Callback<int> tellOwner = m_buildCompleteFunc;
    close();
    if (object->m_areaData->getMaxUpDevPoint() >= 1)
        LandMarkPanel::show(itemId, nullptr, true);
    if (tellOwner)
        tellOwner(object->m_areaData->getRealId());
}

// Others

void IncompleteBuilding::askFriend(int itemId, int count)
{
    playClick();
    CLuaHelper::Values parameters{std::to_string(itemId), count};
    // The script receives two values, or three when the object is still there.
    if (m_area)
        parameters.emplace_back(m_area->getObjectId());
    CLuaHelper::executeGlobalFunction("chat/controller.lua", "ChatController_sendGiftMessage", parameters);
}

void IncompleteBuilding::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, true);
    willShow();
    if (m_eventConfig)
        schedule({this, &IncompleteBuilding::updateTimeLabel}, 1);
}

void IncompleteBuilding::onExit()
{
    // Undoes onEnter in reverse, so touches stop before the base class leaves the stage.
    stopTouches(this);
    CBaseLayer::onExit();
}

void IncompleteBuilding::close()
{
    GameScene::sharedInstance()->closeIncompleteUI(panelName);
}

bool IncompleteBuilding::respondToBackBtn()
{
    willClose();
    return true;
}

bool IncompleteBuilding::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Claims each touch it is offered, wherever it lands; ccTouchEnded then ignores it.
    return true;
}
