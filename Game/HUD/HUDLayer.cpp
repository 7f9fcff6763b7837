/*
 * Builds the HUD from its layout file, spreads its parts to the edges of the screen and keeps it
 * current while the player moves between scenes and gains levels. init() loads the layout and
 * binds the buttons, then branches for a visit or for the own farm. Entering the stage connects
 * the game's signals and refreshes what is shown; leaving it stores the chosen counters and
 * disconnects. Nearly every button and panel may be missing from a layout, so the code tests for
 * null before it uses one.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Support/ISupportService.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageLayer.h"
#include "Game/Farm/Island/CSecondFarmContext.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/HalloweenOffer.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/CHUDLBBtnManager.h"
#include "Game/HUD/CHUDLayoutManager.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Objects/SoundEffectManager.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Progress/Levels/CLevelPreviewController.h"
#include "Game/Progress/Levels/LevelupLayer.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Under these keys onExit() stores which counter each group was showing, and onEnter() reads them
// back. Changing a key makes the player's last choice disappear.
constexpr const char* infoTypeKey = "hu_curr_info_t";
constexpr const char* currencyTypeKey = "hud_current_currency_type";

// A missing parent, a missing child and a child of another class all give null, so callers need a
// single test.
MenuItemSprite* find(Node* parent, int tag)
{
    return parent ? dynamic_cast<MenuItemSprite*>(parent->childByTag(tag)) : nullptr;
}

// A missing node yields the default point, which lets initForOwnFarm() record the places of all
// buttons without testing each one.
Point positionOf(const Node* node)
{
    return node ? node->getPosition() : Point();
}
}

HUDLayer* HUDLayer::create()
{
    auto* const hud = new HUDLayer;
    return engine::autoreleased(hud, hud->init());
}

HUDLayer::HUDLayer()
    : layoutManager(engine::Ref<CHUDLayoutManager>::adopt(new CHUDLayoutManager(this))),
      lbBtnManager(engine::Ref<CHUDLBBtnManager>::adopt(new CHUDLBBtnManager(this)))
{
    // Counts the HUDs alive at the same time. If a second one is built before the first goes, the
    // count runs 1, 2, 1 and the promotion countdowns continue; the destructor stops them only at
    // 0.
    ++s_hudCount;
}

HUDLayer::~HUDLayer()
{
    removeFromInspector();
    for (const engine::Ref<CInfoBarGroup>& group : {infoBarGroup, currencyGroup})
        if (group)
            group->removeFromParent();
    // Another HUD, that of the next farm or the one behind the sea, goes on showing the time left.
    if (--s_hudCount == 0)
        for (const PromotionType type :
             {kPackagePromotion, kRCPromotion, kPackageNovicePromotion, kFourNovicePromotion, kSpecialPromotion})
            controllers()->getPromotionController()->stopPromotionCountDown(type);
    TipUiUtils::removeAllTips();
    hud::textures()->unloadTextureSheet("neighbour");
}

// The order matters: loadHudCCB() must have added the root before setupRoadBars() runs, because
// that looks the root up by its tag and uses it straight away. A false result from the layout or
// from either branch makes the whole init fail.
bool HUDLayer::init()
{
    hud::textures()->loadTextureSheet("HUDpanelui.plist");
    hud::textures()->loadTextureSheet("panelui.plist");
    hud::textures()->loadTextureSheet("general.plist");
    if (!Layer::init() || !loadHudCCB())
        return false;
    setupRoadBars();
    pressScaleTime = 0.05f;
    pressHoldTime = 0.12f;
    pressReleaseTime = 0.08f;
    getGalleryEnableAndUnlockLevel();
    hud::textures()->loadTextureSheet("menu.plist");
    hud::textures()->loadTextureSheet("150levelup.plist");
    if (!(hud::isVisit() ? initForVisit() : initForOwnFarm()))
        return false;

    const Point unknown{-1, -1};
    // (-1, -1) marks a place that hasn't been worked out yet. The four anchors below are read at
    // this late point because on the own farm the margins have moved the status panel by now.
    opAnchor = giftBoxAnchor = rcImageAnchor = backHomeBtnAnchor = opImageAnchor = unknown;
    expAnchor = getExpPosition();
    charmAnchor = getCharmPosition();
    coinAnchor = getCoinPosition();
    barnAnchor = getBarnPosition(false);
    COnlineGiftPackageController::getInstance()->scheduleUpdate();
    checkShopGuide();
    return true;
}

/// The road editor's bars wait outside the screen.
void HUDLayer::setupRoadBars()
{
    // Buttons that the layout lacks are passed over, so a bar may hold fewer items than are
    // listed.
    const auto setupItems = [this](Node* bar, std::initializer_list<std::pair<int, const char*>> items)
    {
        for (const auto& [tag, picture] : items)
            if (auto* const item = find(bar, tag))
                setup(item, picture, false, 0, 0);
    };
    // The bars go 64 design points plus the corner offset past the edge; an offset of 20 gives -84
    // before scaling. The corner counts because loadHudCCB() shifts the root to the right by it.
    // One bar takes the value as its y, the other as its x.
    const float outside = hud::adjusted(-64 - hud::roundedCorner());
    Node* const root = childByTag(HUDTag::root);
    if (Node* const top = root->childByTag(HUDTag::roadEditorTopBar))
    {
        top->setPosition(top->getPosition().x, outside);
        setupItems(top, {{HUDTag::roadsSelect, "allbutton01_1.png"},
                         {HUDTag::roadsRoad, "allbutton02_1.png"},
                         {HUDTag::roadsPond, "allbutton03_1.png"}});
    }
    if (Node* const side = root->childByTag(HUDTag::roadEditorSideBar))
    {
        side->setPosition(outside, side->getPosition().y);
        setupItems(side, {{HUDTag::roadsFlatMode, "allbutton04_1.png"}, {HUDTag::roadsStore, "allbutton05_1.png"}});
    }
}

bool HUDLayer::initForOwnFarm()
{
    // The margins have to be applied before the places are recorded below. Later steps put new
    // buttons, the fold and the task column at those recorded places, and would otherwise miss the
    // shift.
    initCurrentAvatar();
    adjustUserHudLayer();
    hud::textures()->loadTextureSheet("SpecialMissionTable.plist");
    barnBtnPos = positionOf(barnBtn);
    taskBtnPos = positionOf(taskBtn);
    menuBtnPos = positionOf(menuBtn);
    shopBtnPos = positionOf(shopBtn);
    toolsBtnPos = positionOf(toolsBtn);

    initExpsBar();
    initCharmBar();
    initDPBar();
    initResortPointsBar();
    initCoinBar();
    initRCBar();
    initInfoArray();
    initFoldBack2();
    if (!setupButtons())
        return false;
    setupStateButton();
    setupTools();
    setupTaskColumn();

    // These four are connected once, during init. The signals in connectEvents() are different:
    // they are connected on entering and dropped again in onExit().
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMessageCountUpdated.connect(this, &HUDLayer::resetMessageCount);
    events->sigTaskChanged.connect(this, &HUDLayer::onTaskChanged);
    events->sigSubTaskCompleted.connect(this, &HUDLayer::onSubTaskCompleted);
    events->sigRCAdded.connect(this, &HUDLayer::onAddMoney);
    takeAnimalSounds();
    constexpr float secondsBetweenMessageCounts = 60;
    schedule({this, &HUDLayer::updateMessageCount}, secondsBetweenMessageCounts);
    setupSideIcons();
    takeGiftBoxes();
    return true;
}

void HUDLayer::takeAnimalSounds()
{
    Node* const root = childByTag(HUDTag::root);
    if (!root)
        return;
    // The sounds are a single shared node that passes from one HUD to the next. A node can have
    // only one parent, so it leaves the old one first, and the reference held here keeps it alive
    // in between.
    const engine::Ref<Node> sounds(SoundEffectManager::sharedInstance());
    sounds->removeFromParent(false);
    root->addChild(sounds);
}

bool HUDLayer::setupButtons()
{
    const std::string language = getApp()->getLocalizationManager()->getCurrentLanguage();
    // For the language "de" this asks for "panelui_buttonme_de.png". English, and any language
    // whose picture isn't in the frame cache, falls back to "panelui_buttonme.png", so a new
    // translation needs only its picture.
    const std::string ownMenu = "panelui_buttonme_" + language + ".png";
    const bool hasOwnMenu = language != "en" && engine::SpriteFrameCache::instance()->frame(ownMenu);
    setup(taskBtn, "panelui_buttonqu.png", false, 0, 0);
    setup(menuBtn, hasOwnMenu ? ownMenu.c_str() : "panelui_buttonme.png", false, 1, 2);
    setup(shopBtn, "panelui_sto.png", false, 2, 0);
    setup(toolsBtn, "panelui_tool.png", false, 0, 0);

    // The extra tools start out hidden at the place of the tools button. They are created after
    // the margins were applied, so they already stand correctly and need no shift of their own.
    galleryBtn = createHUDMenuItem("panelui_icon_gallery.png", toolsBtnPos, HUDTag::gallery);
    mapSearchBtn = createHUDMenuItem("icon_fangdajing_2.png", toolsBtnPos, HUDTag::mapSearch);
    // The picture for the switched-off state sits 3 design points further right than the other.
    // toolsBtnPos then takes over this button's place, so the order counts: the gallery and the
    // map search use the place before the change, the machine upgrade the one after it.
    const bool bargains = isAutoBargainOn();
    autoBargainBtn = createHUDMenuItem(bargains ? "panelui_zidong.png" : "panelui_zidong02.png",
                                       toolsBtnPos + Point(bargains ? 0 : hud::adjusted(3), 0), HUDTag::autoBargain);
    if (autoBargainBtn)
        toolsBtnPos = autoBargainBtn->getPosition();
    // Elsewhere than on the home farm this button stays null, and setupTools() leaves it out of
    // the extra tools.
    if (isOnHomeFarm())
        machineUpgradeBtn = createHUDMenuItem("panelui_moveselection13.png", toolsBtnPos, HUDTag::machineUpgrade);

    // The barn button is the only one here whose failure ends the init; other buttons may be
    // absent.
    if (!setupBarnBtn())
        return false;
    setup(messageBtn, "panelui_message.png", false, 0, 0);
    setup(neighborBtn, "panelui_neighbor.png", false, 0, 0);
    setup(settingBtn, "panelui_setting1.png", false, 0, 0);
    setup(giftBoxBtn, "panelui_gift1.png", false, 0, 0);
    setup(secondFarmBtn, "panelui_island.png", false, 0, 0);
    setup(switchFarmBtn, "panelui_if.png", false, 0, 0);
    return true;
}

/// It names the mode of the map and ends it.
void HUDLayer::setupStateButton()
{
    if (!stateBtn)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const Size size = stateBtn->getContentSize();
    stateBtnPos = stateBtn->getPosition();
    stateBtnLabel = menuItemAddFontAndSelected("", font.fontFile, font.size, stateBtn, true, false);
    if (stateBtnLabel)
    {
        // The text is centred on a point at 60% of the width, a little right of the middle: at x =
        // 60 on a button 100 wide.
        stateBtnLabel->setAnchorPoint({0.5f, 0.5f});
        stateBtnLabel->setPosition(0.6f * size.width, 0.5f * size.height);
    }
    // stateBtnPos keeps the place from the layout with its margins, while the button itself starts
    // one height lower. With a height of 50 and a stored y of 30 it waits at y = -20.
    stateBtn->setPosition(stateBtnPos - Point(0, size.height));
}

void HUDLayer::setupTools()
{
    if (extraPanel)
    {
        extraPanel->setPosition(extraPanel->getPosition() + Point(getApp()->getGraphicsContext()->adjustedX(25), 0));
        extraPanel->setVisible(false);
    }
    if (expBankBtn)
        expBankBtn->setOpacity(0); // It stays a place to tap.
    storageBtnPos = positionOf(storageBtn);

    // Absent buttons are left out, so code that walks these arrays meets no null entries.
    // setupButtons() must have run before, since it creates the extra tools.
    const auto gather = [](std::initializer_list<Item> items)
    {
        engine::Array* const array = engine::Array::create();
        for (const Item& item : items)
            if (item)
                array->addObject(item);
        return array;
    };
    toolItems = gather({storageBtn, sellBtn, automationBtn, moveBtn, plowBtn});
    extraToolItems = gather({galleryBtn, mapSearchBtn, autoBargainBtn, machineUpgradeBtn});
    setup(plowBtn, "panelui_icon3.png", false, 0, 0);
    setup(automationBtn, "panelui_automation.png", false, 0, 0);
    setup(moveBtn, "panelui_icon2.png", false, 0, 0);
    setup(storageBtn, "panelui_ba.png", false, 0, 0);
    setup(sellBtn, "panelui_icon4.png", false, 0, 0);
    GameMap* const map = mapOnScreen();
    if (moveBtn && map && !map->isMapEditEnabled())
        setMovingButtonEnabled(false);

    // Hangs a lock near the upper right of the tool's icon: an icon of 50 by 50 gets it at (40,
    // 44). The result is null when the button, its icon or the picture is missing, so the lock
    // fields below may be null too.
    const auto addLock = [](MenuItemSprite* tool)
    {
        Node* const icon = tool ? tool->childByTag(HUDTag::buttonIcon) : nullptr;
        Sprite* const lock = icon ? hud::textures()->spriteWithFrameNameSafe("panelui_lock.png") : nullptr;
        if (lock)
        {
            const Size size = icon->getContentSize();
            lock->setPosition(0.8f * size.width, 0.88f * size.height);
            icon->addChild(lock);
        }
        return lock;
    };
    sellLockIcon = addLock(sellBtn);
    storageLockIcon = addLock(storageBtn);
    automationLockIcon = addLock(automationBtn);
    moveLockIcon = addLock(moveBtn);
    toolMenuFolded = true;
}

void HUDLayer::setupTaskColumn()
{
    // The column is built around taskBtnPos, which must be recorded by then. The local reference
    // owns the new layer until addChild() has taken it, and the order of -1 puts it behind the
    // root, which was added at 0.
    const auto column = engine::Ref<CTaskTableLayer>::adopt(new CTaskTableLayer(taskBtnPos, spaceForTaskList()));
    taskTableLayer = column;
    addChild(column, -1);
    if (taskCountBadge)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
        const Size size = taskCountBadge->getContentSize();
        // The label starts empty in the middle of the badge; updateTaskCount() at the end is what
        // fills it, so it must come after this block.
        taskCountLabel = engine::Label::create("", font.fontFile, static_cast<float>(font.size));
        taskCountLabel->setPosition(size.width / 2, size.height / 2);
        taskCountBadge->addChild(taskCountLabel);
    }
    updateTaskCount();
}

/// What stands beside the counters and the shop.
void HUDLayer::setupSideIcons()
{
    setup(specialBtn2, "special_button_2.png", false, 0, 0);
    setup(specialBtn3, "special_button_3.png", false, 0, 0);
    if (hud::isInGuide())
        for (const Item& button : {specialBtn2, specialBtn3})
            hud::show(button, false);
    setPromotionBtn(-1);
    updateRCPromotionLabel();
    setCollectStoryMenu();
    setTransparentBtn();
    transparentBtnPos = positionOf(transparentBtn);
    setBatchActionBtn();

    COnlineGiftPackageController* const gifts = COnlineGiftPackageController::getInstance();
    if (gifts->hasGiftToGet() && expBankBtn)
    {
        // The gift appears only when one is waiting and the layout has the experience bank button.
        // The layer goes into the root, but it is its inner panel that the layout manager receives
        // for arranging.
        if (COnlineGiftPackageLayer* const gift = COnlineGiftPackageLayer::create(findIconPlace(firstIconPlace)))
        {
            childByTag(HUDTag::root)->addChild(gift, -1, HUDTag::onlineGift);
            layoutManager->addHUDItem(gift->getPanel(), 0);
        }
    }
    updateStoreButton();
    onGetNewAvatarOrFrame();
    showLandscapeBar();
}

// The layout

bool HUDLayer::loadHudCCB()
{
    Node* const root = getApp()->getLayoutManager()->loadCCBLayout("hud.ccb", {this, &HUDLayer::menuCallback});
    if (!root)
        return false;
    addChild(root, 0, HUDTag::root);
    bindButtons(root->childByTag(HUDTag::mainMenu));
    avatarIcon = root->childByTag(HUDTag::avatarIcon);
    avatarFrame = root->childByTag(HUDTag::avatarFrame);
    foldBack1 = root->childByTag(HUDTag::foldBack);
    extraPanel = root->childByTag(HUDTag::extraPanel);
    taskListAnchor = root->childByTag(HUDTag::taskListAnchor);
    taskCountBadge = root->childByTag(HUDTag::taskCountBadge);
    statusPanel = root->childByTag(HUDTag::statusPanel);
    if (statusPanel)
    {
        coinDiscountBadge = statusPanel->childByTag(HUDTag::coinDiscountBadge);
        rcDiscountBadge = statusPanel->childByTag(HUDTag::rcDiscountBadge);
    }
    if (!GlobalData::instance()->isNeighbor())
        updateExpBar(hud::playerLevel());
    updateVisitRewardUnReadPot();

    // The margins bridge the gap between layout and window. With a window 1136 wide, a layout of
    // 960 and corners of 20, layoutOffsetX is 88 - 20 = 68. Shifting by it once centres a node
    // from the middle of the layout (20 + 480 + 68 = 568); shifting twice brings the layout's
    // right edge to 20 + 960 + 136 = 1116, which is 20 short of the window's edge.
    const Size window = engine::Director::instance()->getWindowSize();
    const Size size = root->getContentSize();
    root->setPosition(hud::roundedCorner(), root->getPosition().y);
    layoutOffsetX = (window.width - size.width) / 2 - hud::roundedCorner();
    layoutOffsetY = (window.height - size.height) / 2;
    lbBtnManager->addHUDItem(barnBtn, -100);
    updateLBBtnPos();
    return true;
}

void HUDLayer::bindButtons(Node* menu)
{
    // Pairs the address of each field with the tag of its button, so one loop fills them all. A
    // tag that isn't in the layout, or a null menu, leaves null in the field. A new button needs a
    // field, a tag and a row here.
    const std::pair<Item*, int> buttons[] = {
        {&taskBtn, HUDTag::task},
        {&menuBtn, HUDTag::menu},
        {&shopBtn, HUDTag::shop},
        {&toolsBtn, HUDTag::tools},
        {&barnBtn, HUDTag::barn},
        {&messageBtn, HUDTag::message},
        {&neighborBtn, HUDTag::neighbor},
        {&settingBtn, HUDTag::setting},
        {&giftBoxBtn, HUDTag::giftBox},
        {&stateBtn, HUDTag::state},
        {&plowBtn, HUDTag::plow},
        {&moveBtn, HUDTag::move},
        {&automationBtn, HUDTag::automation},
        {&storageBtn, HUDTag::storage},
        {&sellBtn, HUDTag::sell},
        {&transparentBtn, HUDTag::transparent},
        {&batchActionBtn, HUDTag::batchAction},
        {&mapEditorBtn, HUDTag::mapEditor},
        {&flatModeBtn, HUDTag::flatMode},
        {&specialBtn2, HUDTag::novicePromotion},
        {&specialBtn3, HUDTag::packageDiscount},
        {&infoUnfoldBtn, HUDTag::infoUnfold},
        {&switchFarmBtn, HUDTag::switchFarm},
        {&secondFarmBtn, HUDTag::secondFarm},
        {&expBankBtn, HUDTag::expBank},
    };
    for (const auto& [button, tag] : buttons)
        *button = find(menu, tag);
    addDailyQuestNumNode();

    constexpr int unusedItems[] = {76, 78};
    for (const int tag : unusedItems)
        if (Node* const item = menu ? menu->childByTag(tag) : nullptr)
            item->setVisible(false);
    if (mapEditorBtn)
    {
        const Size size = mapEditorBtn->getContentSize();
        // The map editor button starts in its selected look with a lock over its centre. The lock
        // has a tag of its own, by which it can be found again.
        menuItemSelected(mapEditorBtn);
        Sprite* const lock = hud::textures()->spriteWithFrameNameSafe("panelui_lock.png");
        lock->setPosition(size.width / 2, size.height / 2);
        mapEditorBtn->addChild(lock, 101, HUDTag::mapEditorLock);
    }

    // At most one of the two farm buttons shows: secondFarmBtn on the home farm, switchFarmBtn on
    // the other one, and neither at a neighbour's or while fishing. This has to be settled before
    // the margins are applied, since adjustCCMenueList() shifts only the visible one.
    const bool hasFarmSwitch = !GlobalData::instance()->isNeighbor() && !hud::isFishing();
    hud::show(switchFarmBtn, hasFarmSwitch && !isOnHomeFarm());
    hud::show(secondFarmBtn, hasFarmSwitch && isOnHomeFarm());
    if (!hasFarmSwitch)
    {
        hud::show(specialBtn2, false);
        hud::show(specialBtn3, false);
    }
}

// May run again, because it takes the earlier fold away first. It relies on toolsBtnPos and on the
// margins being applied already.
void HUDLayer::initFoldBack2()
{
    if (foldBack2)
        foldBack2->removeFromParent();
    Node* const root = childByTag(HUDTag::root);
    const Node* const menu = root->childByTag(HUDTag::mainMenu);
    if (!toolsBtn || !menu)
        return;
    foldBack2 = hud::textures()->spriteWithFrameNameSafe("panelui_bu5.png");
    foldBack2->setAnchorPoint({1, 0.5f});
    // toolsBtnPos is measured inside the main menu, but the fold becomes a child of the root, so
    // the menu's own x has to be added.
    foldBack2->setPosition(menu->getPosition().x + toolsBtnPos.x,
                           toolsBtnPos.y + 0.45f * toolsBtn->getContentSize().height);
    // Turned by 90 degrees, its x scale acts along the vertical. A scale of 0 leaves it without
    // length, and so unseen, until something stretches it.
    foldBack2->setRotation(90);
    foldBack2->setScaleX(0);
    root->addChild(foldBack2, -1);
    foldBack1Pos = positionOf(foldBack1);
    foldBack2Pos = foldBack2->getPosition();
}

// A gallery that the feature manager doesn't know counts as switched off, with an unlock level of
// 0.
void HUDLayer::getGalleryEnableAndUnlockLevel()
{
    const Zentik::CFeature* const gallery = getApp()->getFeatureManager()->getFeature("gallery");
    galleryEnabled = gallery && gallery->getEnabled();
    galleryUnlockLevel = gallery ? gallery->getUnlcoklevel() : 0;
}

// Gives a hidden button that reports to menuCallback(), or null when the layout has no main menu.
// The caller has to show it.
MenuItemSprite* HUDLayer::createHUDMenuItem(const std::string& frame, const Point& place, int tag)
{
    Node* const menu = childByTag(HUDTag::root)->childByTag(HUDTag::mainMenu);
    if (!menu)
        return nullptr;
    // Each call makes a new sprite. The item needs three of them, one for each of its looks,
    // because one node can't be a child three times.
    const auto picture = [&frame] { return hud::textures()->spriteWithFrameNameSafe(frame.c_str()); };
    MenuItemSprite* const item =
        MenuItemSprite::create(picture(), picture(), picture(), {this, &HUDLayer::menuCallback});
    setup(item, nullptr, 0, 0);
    item->setPosition(place);
    item->setVisible(false);
    menu->addChild(item, 0, tag);
    return item;
}

// Margins: the layout is narrower than most screens

void HUDLayer::nodePositionAdj(Node* node, float marginsX, float marginsY)
{
    // The shift is added to the present position, so applying margins twice to the same node moves
    // it twice as far. A null node is skipped.
    if (node)
        node->setPosition(node->getPosition() + Point(layoutOffsetX * marginsX, layoutOffsetY * marginsY));
}

void HUDLayer::adjustUserHudLayer()
{
    nodePositionAdj(statusPanel, 1, 2);
    adjustCCMenueList();
    adjustTaskBar();
    adjustSettingBar(false);
}

// Does the same as for the own farm except for the task count badge, which stays where the layout
// has it.
void HUDLayer::adjustNeighbourHudLayer()
{
    nodePositionAdj(statusPanel, 1, 2);
    adjustSettingBar(true);
    adjustCCMenueList();
}

void HUDLayer::adjustSettingBar(bool)
{
    nodePositionAdj(expBankBtn, 1, 2);
}

void HUDLayer::adjustTaskBar()
{
    nodePositionAdj(taskCountBadge, 0, 2);
}

void HUDLayer::adjustCCMenueList()
{
    // The factors tell which edge a node belongs to: 0 keeps it at the left or the bottom, 1
    // centres it, and 2 takes it to the right or the top. So (0, 2) means top left, (2, 0) bottom
    // right and (2, 2) top right.
    for (Node* const node : {avatarIcon.get(), avatarFrame.get(), static_cast<Node*>(taskBtn.get())})
        nodePositionAdj(node, 0, 2);
    for (const Item& button : {menuBtn, shopBtn, toolsBtn, automationBtn, plowBtn, moveBtn, storageBtn, sellBtn,
                               giftBoxBtn, galleryBtn, autoBargainBtn, neighborBtn, settingBtn, stateBtn})
        nodePositionAdj(button, 2, 0);
    nodePositionAdj(foldBack1, 2, 0);
    nodePositionAdj(foldBack2, 2, 0);
    for (const Item& button : {messageBtn, specialBtn2, specialBtn3})
        nodePositionAdj(button, 2, 2);
    nodePositionAdj(infoUnfoldBtn, 1, 2);
    // The hidden farm button keeps its place from the layout. Code that shows it later has to
    // apply the margin itself.
    for (const Item& button : {switchFarmBtn, secondFarmBtn})
        if (button && button->isVisible())
            nodePositionAdj(button, 2, 2);
}

void HUDLayer::setStatusBarVisible(bool visible)
{
    hud::show(statusPanel, visible);
    hud::show(infoUnfoldBtn, visible);
}

Node* HUDLayer::getTaskBtn()
{
    return taskBtn;
}

// On stage

void HUDLayer::onEnter()
{
    Layer::onEnter();
    const GlobalData* const session = GlobalData::instance();
    const bool isOwnFarm = !hud::isVisit();
    if (isOwnFarm)
        enterSideIcons();
    checkIfShowSnowAlert();
    // Must come before the map state is sent further down, or this HUD would miss that signal.
    if (!hud::isFishing())
        connectEvents();
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    if (infoBarGroup)
        infoBarGroup->displayInfo(static_cast<USER_PROPERTY_TYPE>(defaults->getInt(infoTypeKey)));
    // At sea the trade currency is shown whatever was stored, and onExit() doesn't store it there,
    // so the choice made on the farm survives the trip.
    if (currencyGroup)
        currencyGroup->displayInfo(hud::isFishing()
                                       ? kPropertyTradeCurrency
                                       : static_cast<USER_PROPERTY_TYPE>(defaults->getInt(currencyTypeKey)));
    updateToolsBtn(hud::playerLevel());
    // Without the experience milestones the entry ends here after a report: touches aren't
    // started, the task column isn't reloaded and neither layout manager runs.
    if (session->expMilestones.empty())
    {
        getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "%s", "expMilestone error");
        return;
    }

    const GameMap* const map = mapOnScreen();
    // Sends the normal state once more, so that listeners which connected only now, this HUD among
    // them, take it up. Nothing is sent when no map is on screen or it is in another state.
    if (map && map->getState() == GameMapState_normal)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    if (!session->isNeighbor() && !hud::isFishing())
    {
        showMessageBtn();
        showNextReward();
        showDailyQuestBtn();
        getApp()->getSupportService()->getUnreadMessagesCount(&HUDLayer::updateUnreadSupportMessagesCount);
        startTouches(this, true);
    }
    CLuaHelper::executeGlobalFunction("family/familyAchController.lua", "Ach_InitTask");
    CLuaHelper::executeGlobalFunction("family/familyActHelper.lua", "Act_InitTask");
    enterTaskColumn();
    // The arranging waits until the icons and buttons above have been added or shown, so that they
    // are taken into account.
    layoutManager->layout();
    lbBtnManager->layout();
    updateLBBtnPos();
    setShowFPS(defaults->getInt("qms_fps_switch") >= 1);
    const engine::LuaValue::List scene{static_cast<int>(currentScene())};
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::HudEntered, &scene);
}

void HUDLayer::enterSideIcons()
{
    CalendarController* const calendar = controllers()->getCalendarController();
    showCalendarIcon(calendar->needShowCalendarIcon() && !CGuideService::sharedInstance()->isInGuideMode());
    initHUDBuffIcon();
    initSFRIconLayer();
    initFCIconLayer();
    initCBIcon();
    initFarmChallengeIcon();
    ActivityUtil::checkActivityHUDIconStatus();
}

void HUDLayer::connectEvents()
{
    CLuaHelper::executeGlobalFunction("common/game/hudRightBtnManager.lua", "createHUDLayerRightBtns");
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigLevelChanged.connect(this, &HUDLayer::levelChanged);
    events->sigTCChanged.connect(this, &HUDLayer::onAddTC);
    events->sigMapStateChanged.connect(this, &HUDLayer::onMapStateChanged);
    events->imageResourceDownloaded.connect(this, &HUDLayer::internetImageReady);
    events->sigInvalidOperation.connect(this, &HUDLayer::invalidOperate);
    events->sigVipLevelUp.connect(this, &HUDLayer::onVipLevelUp);
    connectParseGameStateFinishedSignal();
}

/// The preview of the next level, or the gift of an update.
void HUDLayer::showNextReward()
{
    // A waiting update gift takes precedence over the level preview. It has to be enabled, not yet
    // collected, and the player at level 5 or higher; at level 4 the preview is checked even
    // though a gift is waiting.
    CUpdateGiftController* const updateGift = controllers()->getUpdatingGiftController();
    constexpr int firstLevelWithGift = 5;
    if (updateGift->isEnable() && !updateGift->isGetReward() && hud::playerLevel() >= firstLevelWithGift)
        updateGift->startShowButton();
    else
        controllers()->getLevelPreviewController()->checkIfShowPreview();
}

void HUDLayer::enterTaskColumn()
{
    constexpr int firstIslandStories[] = {300001, 310001};
    if (!taskTableLayer)
        return;
    taskTableLayer->reload();
    // On the first load of the second farm its two opening stories are passed on as new. This
    // follows reload(), so it works on the refreshed list.
    if (!isOnHomeFarm() && controllers()->getSecondFarmController()->getContext()->getFirstLoad())
        taskTableLayer->resetNewTasks({std::begin(firstIslandStories), std::end(firstIslandStories)});
}

void HUDLayer::onEnterTransitionDidFinish()
{
    Layer::onEnterTransitionDidFinish();
    // Set here and not in onEnter(), so the flag turns true only after the change of scene has
    // finished.
    menuEnabled = true;
}

void HUDLayer::onExit()
{
    clear();
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    // Elsewhere than on the own farm there are other counters.
    if (infoBarGroup && taskTableLayer)
        defaults->setInt(infoTypeKey, infoBarGroup->getCurrentInfoType());
    // At sea it isn't the player who chose what shows.
    if (currencyGroup && !dynamic_cast<CFishingScene*>(getParent()))
        defaults->setInt(currencyTypeKey, currencyGroup->getCurrentInfoType());
    defaults->flush();

    // The counterpart of connectEvents(): a signal added there needs a line here, or it would go
    // on reaching a HUD that has left the stage. While fishing, connectEvents() is skipped on
    // entry, so these calls may also find nothing to disconnect.
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigLevelChanged.disconnect(this);
    events->sigTCChanged.disconnect(this);
    events->sigMapStateChanged.disconnect(this);
    events->imageResourceDownloaded.disconnect(this);
    events->sigInvalidOperation.disconnect(this);
    events->sigVipLevelUp.disconnect(this);
    events->sigGameStateParseFinished.disconnect(this);
    stopTouches(this);
    Layer::onExit();
    removeFromInspector();
}

// A new level

void HUDLayer::levelChanged(int level)
{
    constexpr int buffLevel = 3;
    constexpr int lastLessonLevel = 3;
    constexpr int lastLevelWithoutFestivals = 5;
    // Read once at the start, so that everything below judges by the same answer. It decides the
    // order and the flag with which the level panel enters the queue.
    const bool isInGuide = CGuideService::sharedInstance()->isInGuideMode();
    refreshInfoBars();
    CShopController* const shop = controllers()->getShopController();
    shop->countUnlockedShopData();
    if (const int unlocked = shop->getUnlockItemsNum(level); unlocked > 0)
        addUnlockItemsTip(unlocked);
    isTaskChanged = true;

    if (hud::isFishing())
    {
        // At sea only the level is remembered and the rewards are brought up to date; the buttons
        // are left alone. On land updateButtonsForLevel() updates the rewards itself, so they
        // aren't counted here for both cases.
        levelAtSea = level;
        // One level after the other may come there, and each has its reward.
        controllers()->getLevelPreviewController()->updateRewardingVectorAfterLevelup();
    }
    else
        updateButtonsForLevel(level);
    showDailyQuestBtn();
    // Level 3 is the one that introduces the buff. Level 2 gets neither this block nor the one for
    // scripts further down, while level 4 and above get just the latter.
    if (level == buffLevel)
    {
        initHUDBuffIcon();
        GameScene::sharedInstance()->showBuffIntroductionLayer();
    }

    if (LevelupLayer* const panel = LevelupLayer::create())
        controllers()->getNodeQueueManager()->pushNodeToQueue(panel, isInGuide ? 15 : BIGGER_ZORDER, 0, !isInGuide,
                                                              true);
    controllers()->getFeedRewardController()->showShareDialogIfNeed("level_up", level);
    GameScene::sharedInstance()->showUnlockSFGuideLayerIfNeed();
    checkShopGuide();
    // The theme is offered from level 6 on, and only while it is enabled and the main farm's flag
    // is still 0.
    if (level > lastLevelWithoutFestivals && GlobalData::instance()->getHalloweenThemeEnabled() &&
        GlobalData::instance()->getMainFarmHalloweenThemeFlag() == 0)
        offerHalloweenTheme("Halloween_note_new", 11);
    SkillManager::sharedInstance()->checkIfNeedLabGuide();
    showLandscapeBar();
    updateRoadsLockStatus();
    if (level > lastLessonLevel)
    {
        CLuaHelper::executeGlobalFunction("common/game/eventReact.lua", "onEventLua_LevelChanged", {level});
        initHUDBuffIcon();
        CLuaHelper::executeGlobalFunction("newbie_buff/controller.lua", "BuffController_checkAndRemoveBuffIcon");
    }
    const Zentik::CFeature* const messages = getApp()->getFeatureManager()->getFeature("message");
    // The comparison is for equality, so the chat starts at the very level that unlocks messages
    // and not again at each later one.
    if (messages && messages->getUnlcoklevel() == level)
        CLuaHelper::executeGlobalFunction("chat/launcher.lua", "launchChat");
    initFarmChallengeIcon();
}

/// What a new level brings to the farm's buttons. Those who reached it at sea see it when they come back.
void HUDLayer::updateButtonsForLevel(int level)
{
    constexpr int levelsWithPromotions[] = {3, 4, 6};
    // While the player is editing the layout, the normal state isn't sent, as that would announce
    // a mode the map isn't in.
    if (!isEditingLayout())
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    updateToolsBtn(level);
    if (std::find(std::begin(levelsWithPromotions), std::end(levelsWithPromotions), level) !=
        std::end(levelsWithPromotions))
    {
        // Only levels 3, 4 and 6 look at the promotions again. The button for no particular type
        // (-1) is updated only if there is no special one, no promotion type is set and no guide
        // is running.
        setPromotionBtn(-1);
        const int type = controllers()->getPromotionController()->getPromotionType();
        if (!getSpecialPromotionBtn() && type == -1 && !CGuideService::sharedInstance()->isInGuideMode())
            updatePromotionBtn(type, -1);
    }
    // The old preview goes first, since it belongs to the level just passed. At a neighbour's farm
    // nothing takes its place.
    removeLevelPreviewBtn(HUDTag::levelPreview);
    if (GlobalData::instance()->isNeighbor())
        return;
    CLevelPreviewController* const preview = controllers()->getLevelPreviewController();
    // The rewards are brought up to date before the preview is checked. As in showNextReward(), an
    // update gift on the HUD keeps the preview away.
    preview->updateRewardingVectorAfterLevelup();
    if (!getBtnOnHud(HUDTag::updatingReward))
        preview->checkIfShowPreview();
}
