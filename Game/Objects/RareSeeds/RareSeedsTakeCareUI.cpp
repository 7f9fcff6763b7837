/*
 * Lets the player water a rare plant that waits for care. One node has two forms: a small pulsing
 * sign, which is a child of the plant, and a big panel, for which the node moves into the HUD. On
 * the player's own farm a tap on the open panel's pot uses up one friend's help or one unit of
 * fluid, while a slide gives all that is missing; upstage() then ends the stage once m_fluidGiven
 * reaches the cost. On a neighbour's farm a tap on the sign sends a request instead, and its
 * answer comes back as an event.
 */
#include "Game/Objects/RareSeeds/RareSeedsTakeCareUI.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/Objects/RareSeeds/HelpNeighborRareSeeds.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

using engine::Label;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int signTag = 1035;
constexpr int onTop = 100;
constexpr engine::Color3B white{255, 255, 255};
constexpr engine::Color3B black{0, 0, 0};

RareSeedsController* rareSeeds()
{
    return RareSeedsController::getInstance();
}

Zentik::CGraphicsContext* screen()
{
    return getApp()->getGraphicsContext();
}

// The result may be null for a friend who is no longer listed; callers check it.
PlayerData* findFriend(const std::string& uid)
{
    return CNeighborList::sharedNeighborList()->getNeighborByUid(uid.c_str());
}
}

// The menu of the sign

MenuExForClickPos* MenuExForClickPos::createWithArray(engine::Array* items)
{
    auto* const menu = new MenuExForClickPos;
    return engine::autoreleased(menu, menu->initWithArray(items));
}

// A sign can lie under the open panel. Touches on that panel's pot are refused here, so that they
// don't open another plant's sign.
bool MenuExForClickPos::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    RareSeedsTakeCareUI* const open = rareSeeds()->getRareSeedsUI();
    return !(open && open->isClicked(touch->getLocation())) && QMMenuForMapObject::ccTouchBegan(touch, event);
}

void MenuExForClickPos::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // Stored before the base class ends the touch, because that can fire menuItemClicked(), which
    // reads the position.
    m_clickPos = touch->getLocation();
    QMMenuForMapObject::ccTouchEnded(touch, event);
}

// The sign over the plant

RareSeedsTakeCareUI::RareSeedsTakeCareUI(RareSeedsPlant* plant)
    : m_plant(plant), m_isNeighborUI(GlobalData::instance()->isNeighbor())
{
}

RareSeedsTakeCareUI::~RareSeedsTakeCareUI()
{
    // Touch handling must not go on for a panel that no longer exists.
    leaveTouches();
    if (m_isNeighborUI)
        rareSeeds()->removeNeighborUI(this);
}

// Hangs the sign on the plant and sets it pulsing. The plant must be given, as it is used without
// a check.
bool RareSeedsTakeCareUI::init()
{
    constexpr float pulse = 1.2f;
    constexpr float larger = 1.104f;
    constexpr Point up{0, 8};
    setContentSize({});
    m_plant->addTakeCareUI(this);
    // Comes before the sign is built, whose picture depends on the friends who have helped.
    getHelpInfo();
    initSmallBack();
    addForSmallBack();
    if (m_isNeighborUI)
        rareSeeds()->addNeighborUI(this);
    const float part = m_plant->isTree() ? 0.3f : 0.45f;
    // The sign takes 0.45 of a crop's width, or 0.3 of a tree's. For a crop 200 wide and a picture
    // 100 wide, the scale is 200 / 100 * 0.45 = 0.9.
    const float scale = m_plant->getContentSize().width / m_smallBack->getContentSize().width * part;
    m_smallBack->setScale(scale);
    // Two endless actions run side by side, one for size and one for height. Both take 2.4 seconds
    // a round, so they stay in step.
    m_smallBack->runAction(engine::RepeatForever::create(
        Sequence::create({ScaleTo::create(pulse, larger * scale), ScaleTo::create(pulse, scale)})));
    m_smallBack->runAction(engine::RepeatForever::create(
        Sequence::create({engine::MoveBy::create(pulse, up), engine::MoveBy::create(pulse, -up)})));
    return true;
}

// Also runs when the panel changes its parent, so the fluid signal has to be connected again after
// each move into the HUD.
void RareSeedsTakeCareUI::onExit()
{
    Node::onExit();
    getApp()->getEventCenter()->sigFluidChanged.disconnect(this);
}

void RareSeedsTakeCareUI::initSmallBack()
{
    // The sheet must be there before its frames can be used by name.
    getApp()->getTextureManager()->loadTextureSheet("soilstatusui.plist");
    m_smallBack = makeSprite("fx_panel.png");
    m_smallBack->setAnchorPoint({0.5f, 0});
    addChild(m_smallBack);
}

void RareSeedsTakeCareUI::addForSmallBack()
{
    // Built once; a second call would add another menu.
    if (m_menu)
        return;
    const Size size = m_smallBack->getContentSize();
    MenuExForClickPos* const menu = MenuExForClickPos::createWithArray(nullptr);
    menu->setPosition(size.width * 0.5f, size.height * 0.65f);
    m_smallBack->addChild(menu);
    m_menu = menu;
    auto* const item = engine::MenuItemSprite::create(makeSprite("fx_shuihu.png"), nullptr, nullptr,
                                                      {this, &RareSeedsTakeCareUI::menuItemClicked});
    // The item fills 0.7 of the sign's height, whatever the size of its own picture.
    item->setScale(size.height / item->getContentSize().height * 0.7f);
    item->setTag(signTag);
    menu->addChild(item);
    m_signItem = item;
    updateSmallBack();
}

/// It shows the friend who has helped first.
void RareSeedsTakeCareUI::updateSmallBack()
{
    // On other farms the sign keeps the watering can it was made with.
    if (!GlobalData::instance()->isMyFarm() || !m_signItem)
        return;
    PlayerData* const helper = m_helpInfos.empty() ? nullptr : findFriend(m_helpInfos.front().m_uid);
    if (!helper)
    {
        // Each state gets a sprite of its own, because a node can't have two parents.
        m_signItem->setNormalImage(makeSprite("fx_shuihu.png"));
        m_signItem->setSelectedImage(makeSprite("fx_shuihu.png"));
        return;
    }
    const float side = 0.9f * m_smallBack->getContentSize().height;
    Node* const portrait = Node::create();
    portrait->setContentSize({side, side});
    AvatarUtil::initNeighborAvatar(portrait, helper);
    m_signItem->setNormalImage(portrait);
    m_signItem->setSelectedImage(nullptr);
}

// Asks the script for the friends' helps that haven't been used yet and for the fluid already
// given in this stage. If the call fails, the list is empty and m_fluidGiven keeps its value.
void RareSeedsTakeCareUI::getHelpInfo()
{
    // The order in which the script returns its values.
    enum
    {
        Times,
        Uids,
        FluidGiven,
        All
    };
    m_helpInfos.clear();
    CLuaHelper::Values helps;
    if (!CLuaHelper::executeGlobalFunction("rare_seeds/controller.lua", "getHelpInfoOfSeeds",
                                           {m_plant->getObjectId(), m_plant->getId()}, helps, All))
        return;
    m_fluidGiven = CLuaHelper::getIntValue(helps[FluidGiven]);
    const std::vector<std::string> times = CLuaHelper::getTexts(helps[Times]);
    const std::vector<std::string> uids = CLuaHelper::getTexts(helps[Uids]);
    // Times and senders come as two lists that belong together by place. With three times and two
    // senders, only two helps are taken.
    for (size_t i = 0; i < std::min(times.size(), uids.size()); ++i)
        m_helpInfos.push_back({uids[i], std::atoi(times[i].c_str())});
}

void RareSeedsTakeCareUI::menuItemClicked(engine::Object*)
{
    // Opening the panel takes it off the plant for a moment, which could otherwise free it in the
    // middle of this method.
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    GameMap* const map = mapOnScreen();
    if (!map || map->getState() == GameMapState_plow || map->getState() == GameMapState_mapEdit)
        return;
    SlideTool* const tool = rareSeeds()->isSlideShowed() ? map->getSlideTool() : nullptr;
    // The buttons of the slide tool may lie over the sign. A click on one of them belongs to the
    // tool and must not open the panel as well.
    const int button = tool && m_menu ? tool->getTouchedArea(m_menu->getClickPos()) : Slide_None;
    if (button >= Slide_Harvest && button <= Slide_FertilizeSuper)
        return;
    clickSmallPanel();
    if (m_plant && GlobalData::instance()->isMyFarm() && !m_plant->isLastTaped())
        map->onMapObjSelected(m_plant);
}

// Turns the sign into the open panel. On a neighbour's farm nothing opens; the click asks to help
// at once.
void RareSeedsTakeCareUI::clickSmallPanel()
{
    GameMap* const map = mapOnScreen();
    if (!m_plant || !map || map->getState() == GameMapState_plow)
        return;
    if (m_isNeighborUI)
        return requestHelp();
    HUDLayer* const hud = hudOnScreen();
    // A panel that is open already, or a disabled menu, must not start the opening a second time.
    if (!hud || !m_menu || !m_menu->isEnabled() || isOpen())
        return;
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    // Clears away what else might be active: the map's state, its slide tool, the status panel,
    // and other care panels by way of the controller.
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    map->setSlideAction(Slide_None);
    hud->removeChildByTag(MapObjectTag::statusPanel);
    rareSeeds()->clickedUI(this);
    initPanelBack();
    if (!m_bigPanel)
        return;
    startTouches(this, false);

    // The place on screen is taken while the sign still hangs on the plant. In the HUD's
    // coordinates the same point has other values.
    const Point world = getParent()->convertToWorldSpace(getPosition());
    // False keeps the running actions, so the sign still pulses when it comes back.
    removeFromParent(false);
    setPosition(hud->convertToNodeSpace(world));
    hud->addChild(this, -1);
    rareSeeds()->setCurrRareSeedsUI(this);
    // Comes after the move, because the info box is placed by way of the panel's position on
    // screen.
    setBigPanelScale();
    updateFluidCount();
    updateFluidCountLabel();

    // The final scale is noted before the panel shrinks to 0. It then grows to 1.05 of that scale
    // and settles, in 0.3 seconds.
    const float scale = m_bigPanel->getScale();
    m_bigPanel->setVisible(true);
    m_smallBack->setVisible(false);
    m_menu->setEnabled(false);
    // Until showBigOver() clears this, onTouchEnd() ignores touches, so the tap that opened the
    // panel can't water too.
    m_isOpening = true;
    m_bigPanel->setScale(0);
    m_bigPanel->runAction(Sequence::create({ScaleTo::create(0.2f, 1.05f * scale), ScaleTo::create(0.1f, scale),
                                            engine::CallFunction::create({this, &RareSeedsTakeCareUI::showBigOver})}));
    // Connected only now, since leaving the plant ran onExit(), which disconnects it.
    getApp()->getEventCenter()->sigFluidChanged.connect(this, &RareSeedsTakeCareUI::updateFluidCount);
}

void RareSeedsTakeCareUI::showBigOver()
{
    m_isOpening = false;
}

// The open panel

bool RareSeedsTakeCareUI::isOpen() const
{
    // No flag is kept: the panel is open exactly while it hangs in the HUD.
    return getParent() && getParent() == GameScene::sharedInstance()->getHUDLayer();
}

// Builds the big panel at the first opening. Later openings use it again, hidden or shown as
// needed.
void RareSeedsTakeCareUI::initPanelBack()
{
    if (m_bigPanel)
        return;
    getApp()->getTextureManager()->loadTextureSheet("soilstatusui.plist");
    m_bigPanel = makeSprite("panelui_status.png");
    if (!m_bigPanel)
        return;
    m_bigPanel->setAnchorPoint({0.6f, 0.3f});
    addChild(m_bigPanel);
    // The round field with the pot, which is also the only part that isClicked() accepts.
    m_potTarget = makeSprite("panelui_cer0.png");
    const Size panel = m_bigPanel->getContentSize();
    const Size target = m_potTarget->getContentSize();
    m_potTarget->setAnchorPoint({0.8f, 1});
    m_potTarget->setPosition(panel.width * 0.5f, panel.height);
    m_bigPanel->addChild(m_potTarget, 0, potTag);
    Node* const pot = createPotIcon(target.height * 0.7f);
    pot->setPosition(target.width * 0.5f, target.height * 0.5f);
    m_potTarget->addChild(pot, onTop);
    addForBiggerBack();
}

engine::Node* RareSeedsTakeCareUI::createPotIcon(float height) const
{
    Sprite* const pot = makeSprite("panelui_shuihu.png");
    // Scaled by height alone, so it keeps its proportions: a picture 70 high that should be 35
    // gets 0.5.
    pot->setScale(height / pot->getContentSize().height);
    return pot;
}

void RareSeedsTakeCareUI::addForBiggerBack()
{
    // The list of helps must be fresh first, since the friend's icon and the number on the badge
    // both depend on it.
    getHelpInfo();
    updateNeighborIcon();
    updateFluidCount();
    addNameAndNumLabel();
}

void RareSeedsTakeCareUI::setBigPanelScale()
{
    const float scale = GameScene::sharedInstance()->getScaleForAreaBase();
    m_bigPanel->setScale(scale);
    if (!m_infoBox || !m_plant)
        return;
    // Undoes the panel's scale, so that the text keeps its size on screen: at 0.5 the box gets 2,
    // which makes 1.
    m_infoBox->setScale(1 / scale);
    // Below the plant, but above what lies on the screen's lower edge.
    Point place = m_plant->convertToWorldSpaceAR({});
    // For a box 60 high and a margin of 24, the point lies at 84 or higher. As the box is anchored
    // at 0.9, its lower edge is then at 84 - 54 = 30 or above.
    place.y = std::max(place.y, m_infoBox->getContentSize().height + screen()->adjustedY(24));
    // Converted after the scale was set, because the conversion depends on it.
    m_infoBox->setPosition(m_bigPanel->convertToNodeSpace(place));
}

// The argument comes from the fluid signal and isn't used; the count is read afresh.
void RareSeedsTakeCareUI::updateFluidCount(int)
{
    constexpr int fontSize = 12;
    if (!m_potTarget)
        return;
    // While a friend's help waits, the badge shows 1, as each tap uses one help. Otherwise it
    // shows the player's own fluid.
    const int count = m_helpInfos.empty() ? GlobalData::instance()->getPlayerData()->getFluidCount() : 1;
    const std::string text = std::to_string(count);
    // Later calls only change the text of the label.
    if (m_fluidCountLabel)
        return m_fluidCountLabel->setString(text);
    Sprite* const badge = makeSprite("panelui_status_quantity_new.png");
    const Size target = m_potTarget->getContentSize();
    const Size size = badge->getContentSize();
    badge->setAnchorPoint({0.5f, 0});
    badge->setPosition(target.width * 0.5f, target.height * 0.9f);
    m_potTarget->addChild(badge);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(fontSize);
    m_fluidCountLabel = addCaption(badge, text, {font.fontFile, font.size, white},
                                   {size.width * 0.5f, size.height * 0.5f}, size.width * 0.95f);
}

/// The friend whose help comes next.
void RareSeedsTakeCareUI::updateNeighborIcon()
{
    constexpr int fontSize = 12;
    constexpr int avatarOrder = 99;
    if (!m_potTarget || !m_bigPanel)
        return;
    // With no help left, the friend's portrait and name go, and the pot alone remains.
    if (m_helpInfos.empty())
    {
        if (m_avatarNode)
            m_avatarNode->removeFromParent();
        if (m_neighborNameLabel)
            m_neighborNameLabel->removeFromParent();
        return;
    }
    const Size target = m_potTarget->getContentSize();
    if (!m_avatarNode)
    {
        const float side = 0.6f * target.height;
        Node* const avatar = Node::create();
        avatar->setAnchorPoint({0.8f, 0});
        avatar->setContentSize({side, side});
        avatar->setPosition(target.width, 0);
        m_potTarget->addChild(avatar, avatarOrder);
        m_avatarNode = avatar;
    }
    // The frame stays and only its content changes, as the next help may come from another friend.
    m_avatarNode->removeAllChildren();
    PlayerData* const helper = findFriend(m_helpInfos.front().m_uid);
    if (!helper)
        return;
    AvatarUtil::initNeighborAvatar(m_avatarNode, helper);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(fontSize);
    // Long names are cut to 1.2 times the width of the pot's field.
    const std::string name = Zentik::getEngine()->getUIContext()->ellipsisUTF8String(
        helper->getName().c_str(), 1.2f * target.width, font.fontFile, font.size);
    if (m_neighborNameLabel)
        return m_neighborNameLabel->setString(name);
    m_neighborNameLabel =
        addCaption(m_potTarget, name, font, {0.55f * target.width, 0}, 0.9f * m_bigPanel->getContentSize().width);
    if (m_neighborNameLabel)
        m_neighborNameLabel->setAnchorPoint({0.5f, 1.2f});
}

// Fluid given and fluid needed, such as "2/5".
std::string RareSeedsTakeCareUI::getProgressText() const
{
    return std::to_string(m_fluidGiven) + "/" + std::to_string(m_plant ? m_plant->getFluidCost() : 0);
}

// Adds a white, outlined line of text to the info box, which must exist. A centred text is placed
// by its middle, any other by its left edge.
Label* RareSeedsTakeCareUI::addInfo(const std::string& text, const Size& box, const Point& position, bool centered)
{
    constexpr int fontSize = 13;
    constexpr int order = 20;
    Label* const label =
        makeCaption(text, CFontManager::shareFontManager()->getTabTitleFont(fontSize), box,
                    centered ? engine::HorizontalAlignment::Center : engine::HorizontalAlignment::Left);
    label->setColor(white);
    label->enableStroke(black, 1);
    label->setAnchorPoint({centered ? 0.5f : 0, 0.5f});
    label->setPosition(position);
    m_infoBox->addChild(label, order);
    return label;
}

void RareSeedsTakeCareUI::addNameAndNumLabel()
{
    // Made once, together with the panel.
    if (m_infoBox || !m_bigPanel || !m_plant)
        return;
    const float width = screen()->adjustedX(150);
    const float height = screen()->adjustedY(60);
    const float nameHeight = screen()->adjustedY(30);
    const float progressHeight = screen()->adjustedY(35);
    const float gap = screen()->adjustedX(5);
    Node* const box = Node::create();
    box->setContentSize({width, height});
    box->setAnchorPoint({0.5f, 0.9f});
    // Only a first place; setBigPanelScale() puts the box under the plant at each opening.
    box->setPosition(0.6f * m_bigPanel->getContentSize().width, -m_plant->getContentSize().height);
    m_bigPanel->addChild(box);
    // Set before the texts are added, since addInfo() and updateFluidCountLabel() reach the box
    // through this member.
    m_infoBox = box;
    addInfo(m_plant->m_areaData->getName(), {width, nameHeight}, {width * 0.5f, height - 0.5f * nameHeight}, true);
    Node* const pot = createPotIcon(nameHeight * 0.9f);
    pot->setAnchorPoint({1, 0.5f});
    // The pot ends just left of the middle and the progress starts just right of it, with the same
    // gap on both sides.
    pot->setPosition(width * 0.5f - gap, progressHeight * 0.5f);
    box->addChild(pot);
    updateFluidCountLabel();
    // The dark strip goes behind the texts and covers the middle 0.6 of the box.
    box->addChild(makeStrip(engine::Rect(width * 0.2f, 0, width * 0.6f, height)), -1);
}

void RareSeedsTakeCareUI::updateFluidCountLabel()
{
    if (!m_infoBox)
        return;
    if (m_progressLabel)
        m_progressLabel->removeFromParent();
    // The same height as the progress line in addNameAndNumLabel(). If they differ, the text and
    // the pot beside it no longer line up.
    const float height = screen()->adjustedY(35);
    m_progressLabel =
        addInfo(getProgressText(), {screen()->adjustedX(75), height},
                {m_infoBox->getContentSize().width * 0.5f + screen()->adjustedX(5), height * 0.5f}, false);
}

// Brings the open panel up to date after a watering that didn't end the stage.
void RareSeedsTakeCareUI::refreshFluid()
{
    updateNeighborIcon();
    updateFluidCount();
    updateFluidCountLabel();
}

void RareSeedsTakeCareUI::leaveTouches()
{
    stopTouches(this);
}

// Closes the open panel and returns to the sign. Touches and the controller's reference are given
// up first, so nothing can water through a closing panel.
void RareSeedsTakeCareUI::showSamllPanel(bool animated)
{
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    leaveTouches();
    rareSeeds()->setCurrRareSeedsUI(nullptr);
    if (animated && m_bigPanel)
    {
        // Stops what still changes the scale, as it would work against the shrinking.
        m_bigPanel->stopAllActions();
        m_bigPanel->runAction(
            Sequence::create({ScaleTo::create(0.3f, 0.1f),
                              engine::CallFunction::create({this, &RareSeedsTakeCareUI::showSamllPanelNext})}));
        return;
    }
    // Without the animation the map is told here that the panel no longer claims the touch.
    if (GameMap* const map = mapOnScreen())
        map->setAreaBaseHandledTouch(false);
    showSamllPanelNext();
}

// Second half of the closing, called directly or at the end of the animation.
void RareSeedsTakeCareUI::showSamllPanelNext()
{
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    if (m_smallBack)
        m_smallBack->setVisible(true);
    if (m_menu)
        m_menu->setEnabled(true);
    if (m_bigPanel)
        m_bigPanel->setVisible(false);
    // Has to come before addTakeCareUI(), which refuses a panel that still has a parent. The
    // reference above keeps the panel alive in between.
    removeFromParent(false);
    if (m_plant)
        m_plant->addTakeCareUI(this);
    // Helps may have been used while the panel was open, so the friend on the sign may be another
    // one now, or none.
    updateSmallBack();
}

// Touches. The map hands those to the open panel that begin on it

bool RareSeedsTakeCareUI::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    GameMap* const map = mapOnScreen();
    if (map && isClicked(touch->getLocation()))
        map->setAreaBaseHandledTouch(true);
    // The touch isn't taken even when it hits the pot. It is only marked as handled, and the
    // action follows in onTouchEnd().
    return false;
}

void RareSeedsTakeCareUI::ccTouchMoved(engine::Touch*, engine::Event*) {}

void RareSeedsTakeCareUI::ccTouchEnded(engine::Touch*, engine::Event*) {}

// Whether the point hits the pot's field of the open panel. The test runs in the field's own
// coordinates, so the panel's scale needs no care.
bool RareSeedsTakeCareUI::isClicked(const Point& point)
{
    if (!isOpen() || !m_potTarget || !m_bigPanel || !m_bigPanel->isVisible())
        return false;
    return engine::Rect({0, 0}, m_potTarget->getContentSize()).contains(m_potTarget->convertToNodeSpace(point));
}

bool RareSeedsTakeCareUI::isClickedAll(const Point& point)
{
    if (!m_bigPanel || !m_bigPanel->isVisible())
        return false;
    const Size size = m_bigPanel->getContentSize();
    const engine::Rect scaled({0, 0}, {size.width * m_bigPanel->getScaleX(), size.height * m_bigPanel->getScaleY()});
    return scaled.contains(m_bigPanel->convertToNodeSpace(point));
}

// Returns 0 if the panel keeps the touch. Elsewhere it closes at once, without animation, and
// returns -1.
int RareSeedsTakeCareUI::onTouchBegan(engine::Touch* touch)
{
    if (isClicked(touch->getLocation()))
        return 0;
    showSamllPanel(false);
    return -1;
}

int RareSeedsTakeCareUI::onTouchEnd(const Point& point)
{
    // Read and cleared in one step, so that every way out leaves the flag ready for the next
    // touch.
    const bool isMoved = std::exchange(m_isTouchMoved, false);
    if (m_isOpening || m_isNeighborUI)
        return -1;
    if (!isMoved && isClicked(point))
    {
        respondForSelf();
        return 0;
    }
    // A tap beside the pot closes the panel with the animation, a drag without it.
    showSamllPanel(!isMoved);
    return -1;
}

// Watering

int RareSeedsTakeCareUI::getFluidLeftToGive() const
{
    // Falls below 0 if more was given than the stage costs: 5 - 6 = -1. Callers have to allow for
    // that.
    return m_plant->getFluidCost() - m_fluidGiven;
}

void RareSeedsTakeCareUI::floatText(const std::string& text, bool rewards)
{
    GameScene* const scene = GameScene::getSceneByType(m_plant->getOwnerScene());
    QMAnimation::showAnimatedLabel(text, m_plant->convertToWorldSpaceAR({}), white, scene, rewards, false, 0);
}

// One tap gives one unit. Friends' helps are used up before the player's own fluid is touched.
void RareSeedsTakeCareUI::respondForSelf()
{
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    if (!m_plant || m_plant->getCurrentState() != RareSeedsNeedCare)
        return;
    getApp()->getAudioService()->playEffect("add_object.mp3");
    if (m_helpInfos.empty())
    {
        // This checks for the end of the stage and refreshes the panel itself, so nothing more is
        // to be done here.
        useFluidByCount(1);
        return;
    }
    // The friend's help counts towards the stage, but nothing is taken from the player's own
    // fluid.
    useNeighbor(true, 1);
    floatText("-1 fluid");
    if (!upstage())
        refreshFluid();
}

// Gives everything the stage still needs in one go, or nothing at all if it can't be completed.
void RareSeedsTakeCareUI::slideTakeCarePlant()
{
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    if (!m_plant || m_plant->getCurrentState() != RareSeedsNeedCare)
        return;
    const int needed = getFluidLeftToGive();
    // No more helps than are needed: with 8 waiting and 5 units missing, 5 are used. The inner max
    // matters, because std::clamp requires that the upper bound isn't below the lower one.
    const int helps = std::clamp(static_cast<int>(m_helpInfos.size()), 0, std::max(0, needed));
    // Friends' helps must not be lost on a plant that the player can't finish.
    if (needed - helps > GlobalData::instance()->getPlayerData()->getFluidCount())
        return tellLackOfFluid();
    getApp()->getAudioService()->playEffect("add_object.mp3");
    if (helps > 0)
        useNeighbor(false, helps);
    // The helps have already raised m_fluidGiven, so the need is worked out again and only the
    // rest is paid.
    useFluidNeededAndUpstage();
}

void RareSeedsTakeCareUI::useFluidNeededAndUpstage()
{
    // At 0 the call is still needed: friends have covered everything, and useFluidByCount(0)
    // spends nothing but ends the stage.
    const int needed = getFluidLeftToGive();
    if (needed >= 0)
        useFluidByCount(needed);
}

// Uses up to count helps from the front of the list and adds a unit of fluid for each. With
// sendEach, each help is also saved as an action of its own.
void RareSeedsTakeCareUI::useNeighbor(bool sendEach, int count)
{
    // The script gets one flat list: the plant's id, then sender and time in turn. Two helps make
    // five values.
    CLuaHelper::Values used{m_plant->getObjectId()};
    for (int i = 0; i < count && !m_helpInfos.empty(); ++i)
    {
        // A copy, because the next line erases the element it comes from.
        const MiyouHelpInfo help = m_helpInfos.front();
        m_helpInfos.erase(m_helpInfos.begin());
        ++m_fluidGiven;
        if (sendEach)
            QMGameStateController::instance()->saveAction(
                nullptr, "genericAction", "rareSeedsIncNeighborFluid",
                actionParameters({{"oid", std::to_string(m_plant->getObjectId())},
                                  {"nsnsid", help.m_uid},
                                  {"time", std::to_string(help.m_time)},
                                  {"scene", std::to_string(m_plant->getOwnerScene())}}),
                0, 1, false);
        used.emplace_back(help.m_uid);
        used.emplace_back(help.m_time);
    }
    CLuaHelper::executeGlobalFunction("rare_seeds/controller.lua", "useNeighborHelp", used);
    getApp()->getEventCenter()->sigGameEvent(QMEvent("rareSeedsIncNeighborFluid", "", count));
}

void RareSeedsTakeCareUI::tellLackOfFluid()
{
    constexpr int alertTag = 199902;
    // Repeated attempts must not pile up alerts, so one that is already showing is enough.
    if (engine::Director::instance()->getRunningScene()->childByTag(alertTag))
        return;
    // Ends the slide, which would otherwise go on to further plants under the alert.
    if (GameMap* const map = mapOnScreen())
        map->setSlideAction(Slide_None);
    QMAlertWindow::Show(alertTag, Zentik::localized("rare_seed_fluid_not_enough"), nullptr, Zentik::localized("OK"))
        ->showIcon(IconType_Fluid);
}

// Spends the player's own fluid and then sees whether the stage is over. False means there was too
// little and nothing has changed; true doesn't mean that the stage has ended.
bool RareSeedsTakeCareUI::useFluidByCount(int count)
{
    if (GlobalData::instance()->getPlayerData()->getFluidCount() < count)
    {
        tellLackOfFluid();
        return false;
    }
    // At 0 there is nothing to pay or to save, but the check for the end of the stage below still
    // runs.
    if (count > 0)
    {
        m_fluidGiven += count;
        GlobalData::instance()->deductFluid(count);
        CLuaHelper::executeGlobalFunction("rare_seeds/controller.lua", "useRareSeedsFluid",
                                          {m_plant->getObjectId(), count});
        floatText("-" + std::to_string(count) + " fluid");
        useFluidByCountBackEnd(count);
    }
    if (!upstage())
        refreshFluid();
    return true;
}

// Saves the spending as a game action. The script and the player's count have been changed by the
// caller already.
void RareSeedsTakeCareUI::useFluidByCountBackEnd(int count)
{
    QMGameStateController::instance()->saveAction(
        nullptr, "genericAction", "useRareSeedsFluid",
        actionParameters(
            {{"oid", std::to_string(m_plant->getObjectId())}, {"fluid", std::to_string(count)}, {"scene", "1"}}),
        0, count, false);
}

// Ends the stage if it has all its fluid. True tells the callers not to refresh the panel, which
// is about to be removed.
bool RareSeedsTakeCareUI::upstage()
{
    const int next = m_plant->getStage() + 1;
    // The step into the highest stage needs no care: with a stage count of 3, only the steps to 1
    // and 2 pass here. As the plant moves on later, its stage is still the old one at a second
    // tap; m_upStagedTo keeps that tap from earning the experience again.
    if (next >= m_plant->getMaxStage() || m_fluidGiven < m_plant->getFluidCost() || m_upStagedTo == next ||
        m_plant->getCurrentState() != RareSeedsNeedCare)
        return false;
    // The new stage will remove this panel, so it takes no further touches.
    leaveTouches();
    m_plant->preMoveToNextStage();
    saveFarmAction("updateRareSeedsStage",
                   {{"oid", std::to_string(m_plant->getObjectId())}, {"stage", std::to_string(next)}});
    m_upStagedTo = next;
    const int gained = rareSeeds()->getExpAddForTakeCare();
    GlobalData::instance()->addExperience(gained);
    floatText("+" + std::to_string(gained) + " XP");
    return true;
}

// Help on a friend's farm

void RareSeedsTakeCareUI::requestHelp()
{
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    // The first check stops a second request from this sign, the last one a request while another
    // plant's is under way. The middle one ends help that has run out.
    if (m_isHelpRequested || rareSeeds()->isHelpTimeOut(neighbour) || rareSeeds()->isBuddyHelpLocked())
        return;
    getApp()->getAudioService()->playEffect("add_object.mp3");
    m_isHelpRequested = true;
    GameScene::sharedInstance()->addLoading();
    rareSeeds()->setBuddyHelpLocked(true);
    CQMEventCenter* const events = getApp()->getEventCenter();
    // Connected before the request goes out, so that the answer finds its listener.
    events->sigHelpNeighborRareSeedsSucceed.connect(this, &RareSeedsTakeCareUI::respondForNeighborSucceed);
    events->sigHelpNeighborRareSeedsFailed.connect(this, &RareSeedsTakeCareUI::respondForNeighborFailed);
    QMGameStateController::instance()->syncWebService(
        new HelpNeighborRareSeeds(neighbour->getUid(), m_plant->getObjectId()));
}

// Either answer ends the request, so both signals are disconnected together.
void RareSeedsTakeCareUI::endHelp()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigHelpNeighborRareSeedsSucceed.disconnect(this);
    events->sigHelpNeighborRareSeedsFailed.disconnect(this);
}

void RareSeedsTakeCareUI::respondForNeighborSucceed(int objectId)
{
    constexpr float seconds = 0.3f;
    constexpr float pulse = 0.1f;
    constexpr int potOrder = 1000;
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    // The signal carries the plant's id, and each listening sign has to pick out its own answer.
    if (!m_plant || objectId != m_plant->getObjectId())
        return;
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    endHelp();
    // Without the neighbour's data there is nothing to credit, so only the sign goes.
    if (!neighbour)
        return removeThisNeighborUI();
    GlobalData::instance()->addExperience(rareSeeds()->getExpAddForTakeCare());
    // Added in 64 bits, so that the sum can't overflow before it is turned back into an int.
    neighbour->setRelationExp(
        nearestInt(int64_t{neighbour->getRelationExp()} + rareSeeds()->getRelationAddForTakeCare()), true);
    const int helped = neighbour->getRareseedsHelpedTimes() + 1;
    neighbour->setRareseedsHelpedTimes(helped);
    GameScene* const scene = GameScene::sharedInstance();
    if (HUDLayer* const hud = scene->getHUDLayer2())
        hud->showDisPlayInfoBar(kPropertyBuddyFluid);

    // The pot flies from the sign to the plant, which shakes itself.
    Sprite* const pot = makeSprite("fx_shuihu.png");
    const Point sign = m_signItem ? m_signItem->convertToWorldSpaceAR({}) : convertToWorldSpace({});
    const Point plant = m_plant->convertToWorldSpaceAR({});
    // The pot starts straight above the plant: its x comes from the plant and its y from the sign.
    pot->setPosition(scene->convertToNodeSpace({plant.x, sign.y}));
    scene->addChild(pot, potOrder);
    pot->runAction(
        Sequence::create({ScaleTo::create(pulse, 0.8f),
                          engine::Parallel::create({engine::MoveTo::create(seconds, scene->convertToNodeSpace(plant)),
                                                    ScaleTo::create(seconds, 0.5f)}),
                          engine::CallFunction::create({this, &RareSeedsTakeCareUI::removeThisNode})}));
    // The sign shrinks away in 0.3 seconds; then the rewards are shown and the sign is removed.
    runAction(Sequence::create({ScaleTo::create(seconds, 0),
                                engine::CallFunction::create({this, &RareSeedsTakeCareUI::addExpForHelpingNeighbor})}));
    // The delay lets the pot come down first. The plant then swells to 1.3 and returns to its
    // normal size.
    m_plant->runAction(
        Sequence::create({engine::Delay::create(seconds), ScaleTo::create(pulse, 1.3f), ScaleTo::create(pulse, 1)}));

    // Last, for they may remove this panel.
    const int level = controllers()->getNeighborController()->getCloseFriendLevel(neighbour->getRelationExp());
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigBuddyFluidInfoChanged(helped, rareSeeds()->getHelpTimesForLevel(level));
    events->sigGameEvent(QMEvent("boddy_help", "boddy_help"));
}

// Only shows the rewards, for instance "+5 XP,+10 neighbours_xp". They were credited when the
// answer came.
void RareSeedsTakeCareUI::addExpForHelpingNeighbor()
{
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    if (m_plant)
        floatText("+" + std::to_string(rareSeeds()->getExpAddForTakeCare()) + " XP,+" +
                  std::to_string(rareSeeds()->getRelationAddForTakeCare()) + " neighbours_xp");
    removeThisNeighborUI();
}

void RareSeedsTakeCareUI::removeThisNeighborUI()
{
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    // The sign leaves the controller first, so that the update below no longer reckons with it.
    rareSeeds()->removeNeighborUI(this);
    removeFromParent();
    rareSeeds()->updateNeighborUI();
}

void RareSeedsTakeCareUI::removeThisNode(Node* node)
{
    node->removeFromParent();
}

// Removes the sign without any reward. The error is the key of a localized text; if it is empty,
// no alert is shown.
void RareSeedsTakeCareUI::respondForNeighborFailed(int objectId, const std::string& error)
{
    constexpr int alertTag = 199901;
    if (!m_plant || objectId != m_plant->getObjectId())
        return;
    const engine::Ref<RareSeedsTakeCareUI> kept(this);
    endHelp();
    if (!error.empty())
        QMAlertWindow::Show(alertTag, Zentik::localized(error.c_str()), nullptr, Zentik::localized("OK"));
    rareSeeds()->removeNeighborUI(this);
    removeFromParent();
}
