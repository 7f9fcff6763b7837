/*
 * Shows a panel of tiles, each leading to another part of the game. The constructor picks the
 * features on offer, and their order in m_items fixes which slot shows each; init() fills the
 * slots of the layout. A touch goes through a small state machine: the tile shrinks, waits while
 * the finger stays, then grows back and opens its feature through gotoLayers() and openFeature().
 * A touch that leaves the tile grows it back without opening. A sale badge on the panel has its
 * own handler, and the close button comes in through menuCallback().
 */
#include "Game/HUD/CMenuLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <utility>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// The constructor lists five features and up to three more, so the list never needs more slots.
constexpr int slotCount = 8;
constexpr int containerTag = 1;
constexpr int closeTag = 0;
// While a child has this tag, checkInItemArea() refuses the tiles.
constexpr int soonAlertTag = 20;
constexpr float shrunkScale = 0.8f;
constexpr float growSeconds = 0.2f;

// What a tile opens, not where it stands: the farm contest is kind 12 but takes slot 6 when on
// offer.
enum Kind
{
    Neighbors = 2,
    Community = 3,
    Achievements = 4,
    Calendar = 5,
    FreeGifts = 6,
    Gallery = 7,
    Activities = 8,
    DailyQuest = 9,
    FreeBonus = 10,
    InviteAchievements = 11,
    FarmContest = 12,
    Lighthouse = 13
};

// Picture and title key of one kind. A kind without an entry leaves its tile bare.
struct Look
{
    int kind;
    const char* picture;
    const char* title;
};
constexpr Look looks[] = {
    {Neighbors, "menu_neighbor.png", "menu_item_neighbor"},
    {Community, "menu_community.png", "menu_item_community"},
    {Achievements, "menu_achievement.png", "menu_achievement"},
    {Calendar, "menu_calendar.png", "menu_item_calendar"},
    {FreeGifts, "menu_freeg.png", "menu_item_freegift"},
    {Gallery, "menu_gallery.png", "gallery_title_name"},
    {Activities, "menu_special.png", "menu_item_activity"},
    {DailyQuest, "menu_dailyquest.png", "menu_daily_quest"},
    {FreeBonus, "menu_freereward.png", "menu_item_freebonus"},
    {InviteAchievements, "menu_addneighbor.png", "menu_item_invite_achievement"},
    {FarmContest, "menu_farmbeauty.png", "beauty_contest_tutorial_title"},
    {Lighthouse, "menu_lighthouse.png", "menu_item_lighthouse"},
};

bool isOffered(const char* name)
{
    // An unknown feature, a disabled one and one above the player's level all stay hidden.
    const Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature(name);
    return feature && feature->getEnabled() &&
           GlobalData::instance()->getPlayerData()->getLevel() >= feature->getUnlcoklevel();
}

// The script has the last word, but is asked only once the feature is known.
bool hasFarmContest()
{
    return getApp()->getFeatureManager()->getFeature("farm_contest") &&
           CLuaHelper::askBool("farm_contest/launcher.lua", "isFBCEnabled");
}
}

CMenuLayer* CMenuLayer::create()
{
    return engine::make<CMenuLayer>();
}

engine::Scene* CMenuLayer::scene()
{
    engine::Scene* const scene = engine::Scene::create();
    if (CMenuLayer* const menu = create())
        scene->addChild(menu);
    return scene;
}

CMenuLayer::CMenuLayer() : CBaseLayer("CMenuLayer")
{
    // The sheets are loaded here, before init() makes any sprites.
    loadTextureSheet("menu.plist");
    loadTextureSheet("shopUI.plist");
    const bool canInvite = GlobalData::instance()->getConfigData()->getisInviteAchievementEnable();
    // The order is the order of the slots. Neighbors must stay second, because
    // getNeighborButtonPos() points at slot 2.
    m_items = {FreeGifts, Neighbors, Community, canInvite ? InviteAchievements : Achievements, Calendar};
    // Later items move up when one before them is missing: with no contest, the gallery takes slot
    // 6.
    if (hasFarmContest())
        m_items.push_back(FarmContest);
    if (isOffered("gallery"))
        m_items.push_back(Gallery);
    if (isOffered("lighthouse"))
        m_items.push_back(Lighthouse);
}

CMenuLayer::~CMenuLayer()
{
    unloadTextureSheet("menu");
    // After the gallery was opened from here, the sheet stays loaded for it.
    if (!m_keepsShopSheet)
        unloadTextureSheet("shopUI");
}

bool CMenuLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    Node* const panel = getApp()->getLayoutManager()->loadCCBLayout("menu.ccb", {this, &CMenuLayer::menuCallback});
    m_container = panel ? panel->childByTag(containerTag) : nullptr;
    // Nothing can be shown without the container, as the tiles are its children.
    if (!m_container)
        return false;
    addChild(panel);
    setPanel(panel);
    for (int slot = 1; slot <= slotCount; ++slot)
        addItemContent(slot);
    addDiscountLabel();
    if (HUDLayer* const hud = hudOnScreen())
        setAppearPos(hud->getBtnPosition(HUDTag::menu));
    setPreTouchOrder(1);
    return true;
}

// What the tiles show

Node* CMenuLayer::getTile(int slot) const
{
    // The tag of a tile is its slot, counted from 1.
    return m_container ? m_container->childByTag(slot) : nullptr;
}

void CMenuLayer::addItemContent(int slot)
{
    Node* const tile = getTile(slot);
    if (!tile)
        return;
    const Size& size = tile->getContentSize();
    // With 6 items, slots 7 and 8 get this notice instead of a feature.
    if (slot > static_cast<int>(m_items.size()))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        Label* const soon = Label::create(Zentik::localized("menu_cell_comingsoon"), font.fontFile,
                                          getApp()->getGraphicsContext()->adjustedFontSize(22), size,
                                          engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
        soon->setColor({3, 118, 24});
        soon->setPosition(size.width * 0.5f, size.height * 0.25f);
        tile->addChild(soon);
        return;
    }
    const int kind = m_items[static_cast<size_t>(slot) - 1];
    const auto look =
        std::find_if(std::begin(looks), std::end(looks), [kind](const Look& l) { return l.kind == kind; });
    if (look == std::end(looks))
        return;
    Sprite* const picture = makeSprite(look->picture);
    picture->setPosition(size.width * 0.5f, size.height * 0.6f);
    picture->setScale(0.85f);
    // The button goes in first, so the picture lies over it where they meet.
    addItemBtn(tile, Zentik::localized(look->title));
    tile->addChild(picture);
}

void CMenuLayer::addItemBtn(Node* slot, const char* title)
{
    const Size& size = slot->getContentSize();
    Sprite* const button = makeSprite("button_green2.png");
    button->setPosition(size.width * 0.5f, size.height * 0.15f);
    slot->addChild(button);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const Size& room = button->getContentSize();
    addCaption(button, title, font, {room.width / 2, room.height / 2}, room.width * 0.8f);
}

void CMenuLayer::addDiscountLabel()
{
    // Without a promotion no badge is built and m_saleMenu stays null.
    if (!DiscountData::sharedInstance() || controllers()->getPromotionController()->getRCPromotionWillShowIcon() <= 0)
        return;
    Sprite* const pressed = makeSprite("menu_sale.png");
    pressed->setColor({100, 100, 100});
    engine::MenuItemSprite* const badge = engine::MenuItemSprite::create(
        makeSprite("menu_sale.png"), pressed, makeSprite("menu_sale.png"), {this, &CMenuLayer::gotoRCPromotion});
    badge->setRotation(-45);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(badge);
    m_saleMenu = menu;

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    Label* const label = Label::create(Zentik::localized("menu_onsale_icon"), font.fontFile,
                                       getApp()->getGraphicsContext()->adjustedFontSize(14));
    label->setPosition(badge->getContentSize().width * 0.5f, badge->getContentSize().height * 0.66f);
    badge->addChild(label);
    if (Sprite* const outline = FX::createStrokeFxTwice(label, 1, {128, 0, 0}, 64))
    {
        outline->setPosition(label->getContentSize().width / 2, label->getContentSize().height / 2);
        label->addChild(outline, -1);
    }

    const bool isPad = getApp()->getGraphicsContext()->getResolutionType() == Zentik::ResolutionTypeiPad;
    const Size& size = getPanel()->getContentSize();
    // On an iPad the factors come to about 0.110 of the width and 0.804 of the height.
    menu->setPosition(size.width * 0.086f * (isPad ? 1.28f : 1), size.height * 0.86f * (isPad ? 0.935f : 1));
    getPanel()->addChild(menu, 1);
}

Point CMenuLayer::getNeighborButtonPos()
{
    constexpr int neighborSlot = 2;
    const Node* const tile = getTile(neighborSlot);
    // The centre of the tile in world coordinates, or the origin when there is no tile.
    return tile ? tile->convertToWorldSpace({tile->getContentSize().width / 2, tile->getContentSize().height / 2})
                : Point();
}

// Coming and going

void CMenuLayer::onEnter()
{
    CBaseLayer::onEnter();
    // Touches are heard only while the menu is on stage; onExit() ends them.
    startTouches(this, false);
    willShow();
}

void CMenuLayer::onExit()
{
    stopTouches(this);
    CBaseLayer::onExit();
}

void CMenuLayer::close()
{
    GameScene::sharedInstance()->closePanel("CMenuLayer");
}

bool CMenuLayer::respondToBackBtn()
{
    willClose();
    return true;
}

void CMenuLayer::menuCallback(engine::Object* sender)
{
    const auto* const item = dynamic_cast<const Node*>(sender);
    // Tiles are ignored here, since touches open them: their tags start at 1, and the close
    // button's is 0.
    if (!item || item->getTag() != closeTag)
        return;
    playClick();
    onMenuItemClose(sender);
}

// A finger on a tile

bool CMenuLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    return checkInItemArea(touch);
}

// Finds the pressed tile and starts its shrinking. One tile at a time: a new touch is refused
// until the last one is settled, and while the calendar alert is open. Slots without an item are
// never tested.
bool CMenuLayer::checkInItemArea(engine::Touch* touch)
{
    // The panel is asked before the alert that lies on it.
    if (m_tileState != TileState::Idle || m_opensWhenShrunk || childByTag(soonAlertTag))
        return false;
    for (int slot = 1; slot <= static_cast<int>(m_items.size()); ++slot)
    {
        Node* const tile = getTile(slot);
        if (!containsTouchLocation(touch, tile))
            continue;
        playClick();
        m_pressedTile = tile;
        // Taken at full size, before the tile shrinks to 0.8, so a finger near the edge still
        // counts as on it.
        m_pressedRect = tile->getNodeToWorldTransform().apply(engine::Rect({}, tile->getContentSize()));
        itemScaleFunc(tile);
        return true;
    }
    return false;
}

void CMenuLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    // Once cancelled there is no pressed tile, so coming back or lifting the finger does nothing.
    if (m_pressedTile && !m_pressedRect.contains(touch->getLocation()))
        ccTouchCancelled(touch, event);
}

void CMenuLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    const engine::Ref<Node> tile = m_pressedTile.get();
    m_pressedTile = nullptr;
    // A tile that is still shrinking is left alone: when done, it finds no pressed tile and grows
    // back.
    if (tile && m_tileState == TileState::Shrunk)
        itemScaleFunc(tile);
}

void CMenuLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    const engine::Ref<Node> tile = m_pressedTile.get();
    m_pressedTile = nullptr;
    if (!tile)
        return;
    // A quick tap ends before the shrinking does. Opening then waits for the end of the animation;
    // a tile that is already small opens at once.
    m_opensWhenShrunk = m_tileState == TileState::Shrinking;
    if (m_opensWhenShrunk)
        return;
    itemScaleFunc(tile);
    gotoLayers(tile);
}

// One step of the press, called by the touches and by the end of the shrinking. Idle starts to
// shrink, Shrinking becomes Shrunk or grows back, Shrunk grows back.
void CMenuLayer::itemScaleFunc(Node* tile)
{
    // Opening a feature may let go of the menu while this still runs.
    const engine::Ref<CMenuLayer> self(this);
    switch (m_tileState)
    {
    case TileState::Idle:
        m_tileState = TileState::Shrinking;
        // The tile may still be growing from the touch before.
        tile->stopAllActions();
        // The time comes from the panel's scale: 0.2 seconds at the usual one of 1.
        tile->runAction(engine::Sequence::create(
            {engine::Ease::create(engine::ScaleTo::create(getScale() - shrunkScale, shrunkScale), engine::Curve::Out,
                                  2),
             engine::CallFunction::create(engine::Callback<Node*>(this, &CMenuLayer::itemScaleFunc))}));
        break;
    case TileState::Shrinking:
        if (m_pressedTile)
            m_tileState = TileState::Shrunk;
        else
            growBack(tile);
        // The mark is cleared first, because checkInItemArea() refuses touches while it is set.
        if (std::exchange(m_opensWhenShrunk, false))
            gotoLayers(tile);
        break;
    case TileState::Shrunk:
        growBack(tile);
        break;
    }
}

void CMenuLayer::growBack(Node* tile)
{
    tile->runAction(engine::Ease::create(engine::ScaleTo::create(growSeconds, 1), engine::Curve::In, 2));
    // Idle from the start of the growing, not its end, so the next press needn't wait.
    m_tileState = TileState::Idle;
}

// Where the tiles lead

void CMenuLayer::gotoLayers(engine::Object* sender)
{
    const auto* const tile = dynamic_cast<const engine::MenuItem*>(sender);
    const int slot = tile ? tile->getTag() : 0;
    // Nothing more is opened once the menu is closing. The tag is checked too, as it becomes an
    // index: slot 1 reads item 0.
    if (willBeClosed() || slot < 1 || slot > static_cast<int>(m_items.size()))
        return;
    const engine::Ref<CMenuLayer> self(this);
    if (openFeature(m_items[static_cast<size_t>(slot) - 1]))
        willClose();
}

// Opens the feature and tells whether the menu should close after it. A kind without a case opens
// nothing and still returns true.
bool CMenuLayer::openFeature(int kind)
{
    GameScene* const farm = GameScene::sharedInstance();
    switch (kind)
    {
    case Neighbors:
        farm->showNeighborLayer();
        break;
    case Community:
        CLuaHelper::executeGlobalFunction("family/controller.lua", "FamilyController_openFamily");
        break;
    case Achievements:
        farm->showAchievementLayer();
        break;
    case Calendar:
        if (farm->showCalendarLayer())
            break;
        // No calendar to show: the menu stays, with an alert on it.
        addChild(QMAlertWindow::create(Zentik::localized("calendar_come_soon"), nullptr, Zentik::localized("OK")),
                 QMALERT_ZORDER, soonAlertTag);
        return false;
    case FreeGifts:
        farm->showSendGiftLayer(0);
        break;
    case Gallery:
        // Set before the menu closes, because the destructor reads it.
        m_keepsShopSheet = true;
        CCollectionHouse::sharedInstance()->openUI();
        break;
    case DailyQuest:
        getApp()->getAudioService()->playEffect("panel_open.mp3");
        // The menu closes even if the feature isn't found.
        if (Zentik::CFeature* const missions = getApp()->getFeatureManager()->getFeature("mission_panel"))
            missions->launch(nullptr);
        break;
    case FreeBonus:
        farm->showBonusIntroductionLayer();
        break;
    case InviteAchievements:
        farm->showInviteAchievementLayer();
        break;
    case FarmContest:
        CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "openFarmContest");
        break;
    case Lighthouse:
        CLuaHelper::executeGlobalFunction("lighthouse/controller.lua", "LightHouseController_openUI");
        break;
    }
    return true;
}

void CMenuLayer::gotoRCPromotion(engine::Object*)
{
    playClick();
    GameScene* const farm = GameScene::sharedInstance();
    // Asked at the click, because the sale may end while the badge is up.
    if (DiscountData::sharedInstance()->isNowDiscounting())
    {
        // The menu stays open if the purchase panel didn't come up.
        if (farm->showRCPurchaseLayerLua())
            close();
        return;
    }
    if (m_saleMenu)
        m_saleMenu->removeFromParent(false);
    m_saleMenu = nullptr;
    CGameMapHelper::showTopTipMessage(Zentik::localized("promotion_expired"));
}
