/*
 * Builds the shop window from its layout, picks the class and tab it opens on, and answers
 * buttons, purchases and game events while it is open. create() refreshes the shop data, init()
 * finds the layout's parts and fills them step by step, and onEnter() connects the event signals
 * and starts the countdowns, which onExit() ends again. m_classIndex and m_tab say what is listed,
 * and m_shopCells holds the cells that later events search by item id. Closing by button goes
 * through an animation: menuCallback() starts it, and completedAnimationSequenceNamed() does the
 * actual closing when it ends. Parts are looked up by paths of tags below m_mainNode, and most
 * display steps put up with a missing part.
 */
#include "Game/Goods/Shop/ShopLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopListLayer.h"
#include "Game/Goods/Shop/ShopTypeCell.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Sprite;

namespace
{
constexpr int rootTag = 100;
// Child of the layout's root below which findPart() looks for everything.
constexpr int mainTag = 2;
constexpr const char* sheets[] = {"MysteryStore.plist", "storeUI.plist", "menu.plist", "shopUI.plist",
                                  "packagePromotion.plist"};

CShopController* shop()
{
    return controllers()->getShopController();
}
}

// The limits are brought up to date before the window is made, since init() already reads the
// shop's data while choosing classes and counting new items.
ShopLayer* ShopLayer::create(int itemId, int classIndex, int tab, bool arrow, bool wholeKind, bool fullHeight,
                             const char* kind, bool tokenStoreGuide, engine::Array* classTypes, const char* comeForType)
{
    shop()->updateShopDataForLimitation();
    return engine::make<ShopLayer>(itemId, classIndex, tab, arrow, wholeKind, fullHeight, kind, tokenStoreGuide,
                                   classTypes, comeForType);
}

// The shared config is dropped here and again in the destructor, because updateClassesCount() may
// put a custom choice of classes into it. A list left by one window would otherwise decide the
// classes of the next.
ShopLayer::ShopLayer()
    : CBaseLayer("ShopLayer"), m_dataSource(std::make_unique<ShopListViewDataSource>(this)),
      m_items(engine::Array::create()), m_shopCells(engine::Array::create())
{
    ShopConfigImp::purgeSharedConfigImp();
}

ShopLayer::~ShopLayer()
{
    ShopConfigImp::purgeSharedConfigImp();
}

// The order of the steps matters. The class types come first, as getShopType() depends on them;
// the panel comes before all that uses findPart() or the templates; the class is chosen before the
// steps that ask which one is shown. False means that the window can't be used.
bool ShopLayer::init(int itemId, int classIndex, int tab, bool arrow, bool, bool, const char* kind,
                     bool tokenStoreGuide, engine::Array* classTypes, const char* comeForType)
{
    if (!Layer::init())
        return false;
    addMask();
    // The layout has a close button of its own, and menuCallback() tells the mask when that one is
    // pressed.
    getMask()->setIsCloseButtonEnabled(false);
    for (const char* const sheet : sheets)
        loadTextureSheet(sheet);
    if (shop()->canShowStoveBookTab())
        loadTextureSheet("stove.plist");
    // A null array gives no rounds, and entries that aren't strings are passed over. If nothing is
    // left, the window is the normal shop.
    for (int i = 0; classTypes && i < classTypes->count(); ++i)
        if (const auto* const name = dynamic_cast<engine::String*>(classTypes->objectAtIndex(i)))
            m_classTypes.push_back(name->text());
    // Kept for the window's whole life: it decides here whether the first class may open, and in
    // onEnter() whether the offer countdown runs.
    m_hasLimitedOffer = getShopType() != ShopTypeToken && LimitPromotionController::getInstance()->hasPromotion();
    updateClassesCount();
    m_showId = m_desiredId = itemId;
    m_showKind = kind ? kind : "";
    m_showsArrow = arrow;
    m_isTokenStoreGuide = tokenStoreGuide;
    m_comeForType = comeForType ? comeForType : "";
    if (!initPanel())
        return false;
    initClassesNames();
    // The shop has been opened on the item that the task guide was waiting for, so the guide's
    // request is used up.
    if (itemId > 0 && itemId == CTaskGuideLayer::getCurrentGuideItemID())
        CTaskGuideLayer::setCurrentGuideItemID(0);
    showVariant();
    chooseClass(classIndex, tab);

    if (getShopType() == ShopTypeNormal)
        shop()->countUnlockItemsByType(m_newItems);
    initCellSize();
    initRoof();
    initDispResource();
    initTabBtnArr();
    initTabLabelArr();
    setEmptyTip(Zentik::localized("store_tree_background"));
    if (!initTypeView() || !initItemListView())
        return false;
    initRefreshPanel();
    // The same condition as hasDeals in onEnter(), which updates these countdowns each second. If
    // one changes, the other has to follow.
    if (getShopType() == ShopTypeNormal && currentScene() != SceneTypeSecondFarm && !initSpecialDealCountingDownLable())
        return false;
    initSwitchShopArea();
    if (m_isTokenStoreGuide)
        showToMysGuide(0.9f);
    if (HUDLayer* const hud = hudOnScreen())
        setAppearPos(hud->getBtnPosition(HUDTag::shop));
    initCheckBox();
    return true;
}

/// The number is that of the normal shop's classes, of which another shop has some only.
void ShopLayer::chooseClass(int requested, int tab)
{
    // Finds the class to open in three steps: translate the number by class name, keep it within
    // the classes this shop has, then step off the first class if it has nothing to offer.
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    const int found = config->getIndexOfClassName(ShopConfigImp::getShopTypeName(requested), getShopType());
    // If the requested class 6 is found by name at 2, the window opens on 2. If 9 isn't found and
    // there are 4 classes, the clamp gives 3. The inner max keeps the upper bound at 0 for a shop
    // without classes, as a clamp with its upper bound below the lower is undefined.
    m_classIndex = std::clamp(found > 0 ? found : requested, 0, std::max(0, config->getCount(getShopType()) - 1));
    // In the normal shop the first class is passed over when there is no limited offer, even if it
    // was asked for.
    if (m_classIndex == 0 && !m_hasLimitedOffer && getShopType() == ShopTypeNormal)
        m_classIndex = 1;
    m_tab = tab;
    // Both m_classIndex and m_tab go in by reference, so the search for a deal of this kind can
    // lead to another shelf. It is left out when a certain item or certain classes were asked for,
    // since those decide the place.
    if (m_showId == 0 && !m_showKind.empty() && m_classTypes.empty() && currentScene() != SceneTypeSecondFarm)
        checkSpecialDealHasKind(m_showKind.c_str(), m_classIndex, m_tab);
}

ShopType ShopLayer::getShopType()
{
    // This class knows two types only. ShopTypeToken can come just from an override, which is why
    // the other methods ask through this call and not through m_classTypes.
    return m_classTypes.empty() ? ShopTypeNormal : ShopTypeCustom;
}

void ShopLayer::updateClassesCount()
{
    // The custom classes have to be in the config before the count is read, or the count would be
    // that of another list.
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    if (!m_classTypes.empty())
        config->initCustomConfigs(m_classTypes);
    m_classCount = config->getCount(getShopType());
}

// The parts of the layout

bool ShopLayer::initPanel()
{
    // The loader fills this in. A layout that lacks the main node or the animations is refused,
    // because closing depends on an animation that ends.
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("shop_new.ccbi", this, &animations, true);
    m_mainNode = root ? root->childByTag(mainTag) : nullptr;
    if (!m_mainNode || !animations)
        return false;
    m_animationManager = animations;
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    // The members for the layout's nodes are weak, so it is this child link that keeps the whole
    // tree alive.
    addChild(root, 0, rootTag);
    setPanel(root);
    m_normalTypeTemplate = findPart({TagClasses, TagNormalClass});
    m_selectedTypeTemplate = findPart({TagClasses, TagSelectedClass});
    m_cellTemplate = findPart({TagItems, TagItemTemplate});
    // These three are required, as sizes and cells are taken from them without further checks.
    // Other parts may be missing.
    if (!m_normalTypeTemplate || !m_selectedTypeTemplate || !m_cellTemplate)
        return false;
    // Cells are copied from it, so the template itself must not show among them.
    m_cellTemplate->setVisible(false);
    return true;
}

void ShopLayer::initCellSize()
{
    // Needs the templates that initPanel() has found, so it can't run earlier.
    m_typeCellSize = m_normalTypeTemplate->getContentSize();
    m_cellSize = m_cellTemplate->getContentSize();
}

Node* ShopLayer::getItemListContainer()
{
    return findPart({TagItems, TagItemList});
}

ShopListLayer* ShopLayer::getShopListLayer() const
{
    return m_itemView.get();
}

void ShopLayer::setNodeVisible(Node* node, bool visible)
{
    // Null is accepted, so that showPart() may name a part that the layout doesn't have.
    if (node)
        node->setVisible(visible);
}

Node* ShopLayer::findPart(std::initializer_list<int> tags) const
{
    return findNode(m_mainNode, tags);
}

void ShopLayer::showPart(std::initializer_list<int> tags, bool shown)
{
    setNodeVisible(findPart(tags), shown);
}

void ShopLayer::showRoof(int variant, bool shown)
{
    // The roofs' tags follow TagRoof in the order of Variant: OnWater is 3, so its roof is 503
    // below 500.
    showPart({TagRoof, TagRoof + variant}, shown);
}

/// Title, roof and the way to the other shop, as the farm has them.
void ShopLayer::showVariant()
{
    const bool isOnWater = controllers()->getSceneManager()->getCurrentMap() == WaterMap;
    // Where the player is, apart from which shop is open. The token store has its own title and
    // roof, but its sign still follows the place.
    const int place = currentScene() != SceneTypeSecondFarm ? OnHomeFarm : isOnWater ? OnWater : OnLand;
    const bool isTokenStore = getShopType() == ShopTypeToken;
    const int variant = isTokenStore ? TokenStore : place;
    // Each round shows one variant's parts or hides them, so nothing stays from the layout's
    // defaults. The place is at most OnWater, so the round for TokenStore hides the sign parts of
    // both kinds.
    for (int i = OnHomeFarm; i <= TokenStore; ++i)
    {
        showPart({TagTitles, i}, i == variant);
        showRoof(i, i == variant);
        showPart({TagRoof, TagTokenSign, 12, i}, !isTokenStore && i == place);
        showPart({TagRoof, TagShopSign, 12, i}, isTokenStore && i == place);
    }
}

void ShopLayer::initRoof()
{
    showRoof(TokenStore, false);
    showRoof(OnHomeFarm, true);
}

void ShopLayer::initDispResource()
{
    // The same numbers as the buying buttons in menuCallback(), which is the handler given to the
    // bars. They have to change together.
    enum
    {
        CoinsBar = 777,
        PremiumBar = 888,
        TradeBar = 999
    };
    Node* const premium = findPart({TagRoof, TagPremium});
    Node* const coins = findPart({TagRoof, TagCoins});
    if (!premium || !coins)
        return;
    // The third bar has no holder of its own and stands in the premium one, as far from the
    // premium bar as that is from the coins. With coins at 100 and premium at 250 the step is 150,
    // and the trade bar sits at x 150 inside the premium holder.
    const float step = premium->getPosition().x - coins->getPosition().x;
    const struct
    {
        Node* holder;
        USER_PROPERTY_TYPE type;
        int tag;
        float x;
        float iconScale;
    } bars[] = {{coins, kPropertyCoins, CoinsBar, 0, 0.7f},
                {premium, kPropertyRc, PremiumBar, 0, 0.7f},
                {premium, kPropertyTradeCurrency, TradeBar, step, 0.8f}};
    // Both are emptied before the loop and not in it: the premium holder gets two bars, and
    // emptying it for the second would take away the first.
    premium->removeAllChildren();
    coins->removeAllChildren();
    for (const auto& [holder, type, tag, x, iconScale] : bars)
    {
        holder->setVisible(true);
        CInfoBar* const bar = CInfoBar::create(type, {this, &ShopLayer::menuCallback}, 1);
        if (!bar)
            continue;
        if (bar->getIcon())
            bar->getIcon()->setScale(iconScale);
        bar->setPosition(x, 0);
        holder->addChild(bar, 0, tag);
    }
}

// Builds the display anew, dropping what the node held. The order in depth is plate 8, icon 10,
// text 12, so the plate lies behind both.
void ShopLayer::initDispNode(Node* node, const char* icon, const char* background, const char* text)
{
    constexpr int textTag = 42;
    constexpr int iconTag = 43;
    constexpr int fontSize = 10;
    if (!node)
        return;
    node->removeAllChildren();
    Sprite* const sign = makeSprite(icon);
    Sprite* const plate = makeSprite(background);
    // Moved by half its width, so that a plate anchored at its middle begins at the node's origin.
    plate->setPosition(plate->getContentSize().width / 2, 0);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(fontSize);
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    // Anchored at its left edge, the text starts where the icon ends. An icon 40 wide, centred on
    // the origin, reaches to 20, and so the text begins at 20 and grows to the right.
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(sign->getContentSize().width / 2, 0);
    node->addChild(sign, 10, iconTag);
    node->addChild(plate, 8);
    node->addChild(label, 12, textTag);
}

Label* ShopLayer::getDispLabel(ShopResType type)
{
    // Has to equal the text tag in initDispNode(), which is how the label is found again.
    constexpr int textTag = 42;
    // Premium currency and coins are the only displays known here. For other types, another
    // display mode or a display without such a label the result is null, and callers then have
    // nothing to update.
    if (m_displayMode != 1 || (type != ShopResRC && type != ShopResCoins))
        return nullptr;
    return dynamic_cast<Label*>(findPart({TagRoof, type == ShopResRC ? TagPremium : TagCoins, textTag}));
}

void ShopLayer::initRefreshPanel()
{
    const bool showsCollectables = getShownClass() == "Collectable";
    // Paths below the main node, all hidden at first. What belongs to the class shown is turned on
    // again after this.
    const std::initializer_list<int> hidden[] = {
        {TagItems, TagRefreshPanel}, {TagItems, TagVideoPanel}, {TagRenewDeals, 17}, {18}, {18, 19}, {32}, {33}};
    for (const auto& path : hidden)
        showPart(path, false);
    showPart({TagRenewDeals, 41}, showsCollectables);
    showPart({TagOfferTime}, showsCollectables);
    // The button has the same tag as the menu it is in, hence the number twice.
    if (auto* const refresh = dynamic_cast<engine::MenuItemSprite*>(findPart({TagRenewDeals, TagRenewDeals})))
    {
        menuItemSelected(refresh);
        refresh->setVisible(currentScene() == SceneTypeSecondFarm);
    }
}

void ShopLayer::initSwitchShopArea()
{
    constexpr int fontWidth = 70;
    constexpr int captionTag = 103;
    Node* const area = findPart({TagRoof, TagTokenSign});
    CMysteryStoreController* const tokens = controllers()->getMysteryStoreController();
    // The way to the token store is closed while that store is locked, and also on a farm that
    // isn't the player's own.
    const bool isLocked = tokens->isMysteryLocked() || !GlobalData::instance()->isMyFarm();
    showPart({TagRoof, TagShopSign}, false);
    setNodeVisible(area, !isLocked);
    showPart({TagMenu, TagToTokenStore}, !isLocked);
    showPart({TagMenu, 24}, !isLocked);
    showPart({TagMenu, TagToShop}, false);
    showPart({20}, !isLocked);
    Node* const holder = area ? area->childByTag(TagSignCaption) : nullptr;
    if (isLocked || !holder)
        return;
    // The sign moves only when the level suffices for the "general" offers and there is something
    // fresh among them.
    if (playerLevel() >= tokens->getKindUnlockLevel("general") && tokens->isFreshInMysteryShop())
        m_animationManager->runAnimationsForSequenceNamed("saodong1");
    // Emptied first, so that calling this again doesn't put a second caption over the old one.
    holder->removeAllChildren();
    const float width = getApp()->getGraphicsContext()->adjustedScale(fontWidth);
    Label* const caption = makeCaption(Zentik::localized("store_title"),
                                       CFontManager::shareFontManager()->getSpecialTextFont(), {width, width / 2});
    caption->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height / 2);
    holder->addChild(caption, 20, captionTag);
}

void ShopLayer::showToMysGuide(float scale)
{
    if (Node* const button = findPart({TagMenu, TagToTokenStore}))
        if (CArrowGuideLayer* const arrow = CArrowGuideLayer::create(button))
        {
            arrow->setScale(scale);
            addChild(arrow);
        }
}

// Coming and going

void ShopLayer::onEnter()
{
    const bool hasDeals = getShopType() == ShopTypeNormal && currentScene() != SceneTypeSecondFarm;
    // Brings the items up to date before refreshView() lists them, unless a forced update has done
    // so already.
    if (!shop()->isForceUpdated())
        shop()->updateShopDict(true);
    CQMEventCenter* const events = getApp()->getEventCenter();
    // Each connection made here has its disconnect in onExit(). A new signal needs both, or it
    // would still call a window that has left the screen.
    events->sigGoldChanged.connect(this, &ShopLayer::goldChanged);
    events->sigRCChanged.connect(this, &ShopLayer::moneyChanged);
    events->sigActivityUpdate.connect(this, &ShopLayer::onActivityUpdate);
    events->sigLevelChanged.connect(this, &ShopLayer::levelChanged);
    events->sigBuyMysticalGift.connect(this, &ShopLayer::onBuyMysticalGift);
    // A deal that hovers over the farm is put away: the shop begins without one.
    if (shop()->getSpecialDealContext()->getBuyingSpecialDealItemId())
        events->sigMapStateChanged(GameMapState_normal);
    refreshView();
    // A lesson opens the shop at what it asks for.
    setClassListTouchEnabled(!CGuideService::sharedInstance()->getGuideLayer());
    GameScene::sharedInstance()->removeLoading();
    // From here on the end of an animation is reported to this window, and without that the close
    // button would play its animation and close nothing.
    m_animationManager->setDelegate(this);
    CBaseLayer::onEnter();
    willShow();
    if (hasDeals)
    {
        // Called once by hand, because the schedule first fires after a second and the labels
        // would be out of date until then.
        updateSpecialDealCountingDown();
        schedule({this, &ShopLayer::updateSpecialDealCountingDown}, 1);
        // While the window is open it drives the special deals itself, so the controller's own
        // update is stopped. onExit() takes the window out and starts that update again.
        shop()->setSpecialDealUI(this);
        shop()->unscheduleUpdateSpecialDeal();
    }
    events->sigShopEntered();
    startTouches(this, true);
    if (m_hasLimitedOffer && getShopType() != ShopTypeToken)
    {
        updateLimitStoreCountingDown();
        schedule({this, &ShopLayer::updateLimitStoreCountingDown}, 1);
    }
}

void ShopLayer::onExit()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigGoldChanged.disconnect(this);
    events->sigRCChanged.disconnect(this);
    events->sigActivityUpdate.disconnect(this);
    events->sigLevelChanged.disconnect(this);
    events->sigBuyMysticalGift.disconnect(this);
    if (m_itemView)
        m_itemView->setDirty(false);
    if (getShopType() == ShopTypeNormal)
    {
        unschedule({this, &ShopLayer::updateSpecialDealCountingDown});
        shop()->setSpecialDealUI(nullptr);
        shop()->scheduleUpdateSpecialDeal();
    }
    unschedule({this, &ShopLayer::updateLimitStoreCountingDown});
    // Has to happen while the class and tab are still those the player last saw.
    serilizeIndexAndNum();
    if (HUDLayer* const hud = hudOnScreen())
        hud->removeUnlockItemsTip();
    // The manager is counted and may live longer than the window, so it must not keep pointing to
    // it.
    m_animationManager->setDelegate(nullptr);
    stopTouches(this);
    CBaseLayer::onExit();
    // After the base class has left, as the nodes still use these pictures before that. A sheet
    // that wasn't loaded, such as the stove's, is named here too.
    for (const char* const sheet : {"shopUI", "packagePromotion", "menu", "MysteryStore", "stove"})
        unloadTextureSheet(sheet);
    // What was fetched for the shop isn't fetched again after a sudden end.
    getApp()->getResourceManager()->saveLocalVersionInfo();
}

void ShopLayer::serilizeIndexAndNum()
{
    const std::string name = getShownClass();
    // The class is stored by the number of its type and not by its index in this window, as a
    // custom shop counts its classes differently. chooseClass() turns the number into an index
    // again. A name without a number stores nothing.
    if (const int number = ShopConfigImp::getShopTypeIndex(name); number >= 0)
        shop()->setShopTab(number, m_tab);
}

void ShopLayer::close()
{
    // closeShopLayer() may let go of the last reference to the window, and this one keeps it alive
    // to the end of the method.
    const engine::Ref<ShopLayer> self(this);
    m_shopCells->removeAll();
    // Other panels sell at the usual price again.
    controllers()->getShopController()->getSpecialDealContext()->resetSnapShot();
    GameScene::sharedInstance()->closeShopLayer();
    hideBuyLoadingScreen();
}

bool ShopLayer::respondToBackBtn()
{
    // Goes at once, without the animation that the close button plays.
    close();
    return true;
}

void ShopLayer::completedAnimationSequenceNamed(const char* name)
{
    // A std::string can't be made from null, so a missing name becomes an empty one and matches no
    // sequence.
    const std::string sequence = name ? name : "";
    if (sequence == "click")
        switchShop();
    else if (sequence == "close")
        close();
}

void ShopLayer::switchShop()
{
    // Held here as well as in close(), whose own reference ends before this method does.
    const engine::Ref<ShopLayer> self(this);
    // The flag is read and cleared in one step, so a guide leads to the other shop once. It has to
    // be read before close().
    const bool isGuide = std::exchange(m_isTokenStoreGuide, false);
    CMysteryStoreController* const tokens = controllers()->getMysteryStoreController();
    close();
    // On a guide the token store opens at its first class and tab, where the guide expects it.
    // Otherwise it opens where the player last was.
    GameScene::sharedInstance()->showMysteryShopLayer(0, isGuide ? 0 : tokens->getShopClassesIndex(),
                                                      isGuide ? 0 : tokens->getShopTabNum(), false, false, false,
                                                      isGuide);
}

// Buttons

engine::MenuHandler ShopLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // The layout names its handlers as text. Only this one name is known, and only for the window
    // itself; anything else gets an empty handler.
    if (target == this && name && std::string_view(name) == "menuCallback")
        return {this, &ShopLayer::menuCallback};
    return {};
}

void ShopLayer::menuCallback(engine::Object* sender)
{
    // Tabs have two sets of buttons, 5 to 7 for classes with three tabs and 8 and 9 for those with
    // two. Both sets lead to the same tab numbers, so 6 and 9 each open tab 1.
    enum Button
    {
        ButtonClose = 1,
        ButtonFirstTab = 5,
        ButtonSecondTab = 6,
        ButtonThirdTab = 7,
        ButtonFirstOfTwoTabs = 8,
        ButtonSecondOfTwoTabs = 9,
        ButtonTokenStore = 22,
        ButtonTokenStoreLast = 24,
        ButtonRefreshDeals = 27,
        ButtonFilter = 35,
        ButtonHelp = 41,
        ButtonBuyCoins = 777,
        ButtonBuyPremium = 888,
        ButtonBuyTrade = 999
    };
    const auto* const button = dynamic_cast<Node*>(sender);
    // A sender that isn't a node counts as tag 0, which no case takes, so it does nothing but
    // click.
    const int tag = button ? button->getTag() : 0;
    playClick();
    // During a guide the player may leave but not wander off to other classes or currencies.
    if (tag != ButtonClose && CGuideService::sharedInstance()->isInGuideMode())
        return;
    GameScene* const farm = GameScene::sharedInstance();
    switch (tag)
    {
    case ButtonClose:
        // This only starts the closing. The window goes in completedAnimationSequenceNamed(), once
        // the sequence of this name has ended.
        m_animationManager->runAnimationsForSequenceNamed("close");
        getMask()->willClose();
        return;
    case ButtonFirstTab:
    case ButtonFirstOfTwoTabs:
        return switchClasses(m_classIndex, 0);
    case ButtonSecondTab:
    case ButtonSecondOfTwoTabs:
        return switchClasses(m_classIndex, 1);
    case ButtonThirdTab:
        return switchClasses(m_classIndex, 2);
    case ButtonRefreshDeals:
        return askToRefreshDeals();
    case ButtonFilter:
        return toggleFilter();
    case ButtonHelp:
        showSlides("Guide_Store_2.ccbi");
        return;
    case ButtonBuyCoins:
        return farm->showTradeCurrencyLayer(true);
    case ButtonBuyTrade:
        return farm->showTradeCurrencyLayer(false);
    case ButtonBuyPremium:
        farm->showRCPurchaseLayerLua();
        return;
    default:
        // 22, 23 and 24 all lead to the other shop: the ways to the token store and back, and the
        // further part that initSwitchShopArea() shows along with the first.
        if (tag >= ButtonTokenStore && tag <= ButtonTokenStoreLast)
            switchShop();
    }
}

void ShopLayer::showPremiumCurrency()
{
    const int index = ShopConfigImp::sharedConfigImp()->getIndexOfClassName("Currency", getShopType());
    // The class list counts rows and may leave out classes, so the index is turned into a row
    // before scrolling. A shop without this class stays as it is.
    if (index >= 0)
        switchClassesAndScrollClassList(getRowOfClass(index), 0);
}

void ShopLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Done for whichever button was pressed, or the list would stay dead after a refusal.
    setShopListTouchEnabled(true);
    if (index != AlertButtonOk)
        return;
    // The tag tells the question about new deals from other alerts. For those, OK lists the
    // present class and tab again.
    if (window && window->getTag() == refreshDealsTag)
        return payForRefresh();
    switchClassesAndScrollClassList(getRowOfClass(m_classIndex), m_tab);
}

void ShopLayer::setShopListTouchEnabled(bool enabled)
{
    if (m_itemView)
        m_itemView->setTouchEnabled(enabled);
}

void ShopLayer::setClassListTouchEnabled(bool enabled)
{
    if (m_typeView)
        m_typeView->setTouchEnabled(enabled);
}

// What the cells and the farm tell

void ShopLayer::updateCellById(int itemId)
{
    for (engine::Object* const object : *m_shopCells)
    {
        auto* const cell = static_cast<ShopCell*>(object);
        // The cell is given back its own item below. The extra reference keeps that item alive
        // even if the cell drops its old data before taking the new.
        const engine::Ref<ShopData> item(cell->getShopData());
        if (!item || itemId <= 0 || item->getId() != itemId)
            continue;
        cell->setShopData(item, this);
        return cell->startDownloadCall();
    }
}

void ShopLayer::flyCellToGiftbox(int itemId)
{
    removeArrow();
    for (engine::Object* const object : *m_shopCells)
        if (auto* const cell = static_cast<ShopCell*>(object);
            cell->getShopData() && cell->getShopData()->getId() == itemId)
            return cell->flyToGiftbox();
}

bool ShopLayer::isBuyingDesiredObj(int itemId) const
{
    // Without the arrow the window wasn't opened for a certain purchase, so the same item then
    // counts as any other.
    return m_showsArrow && itemId == m_desiredId;
}

void ShopLayer::onBuyMaterial(int itemId, AreaBase* object)
{
    const StoreData* const material = GlobalData::instance()->getStoreData(itemId);
    // Payment is the last of the three checks, so nothing is charged when the item or the object
    // is missing. If it fails, nothing is used and nothing is saved.
    if (!material || !object || !shop()->payForItem(itemId, shop()->getItemPrice(itemId)))
        return;
    CGameMapHelper::showTopTipMessage(
        Zentik::getFilledText("giftbox_materail_used_to_machine", {material->getName(), object->m_areaData->getName()}),
        this);
    object->useMaterial(itemId, 1);
    // Such an object reports the purchase through its callback. The return stands outside the
    // inner check, so "buyoneitem" isn't saved for it even when there is no callback.
    if (const auto* const feature = dynamic_cast<CLevelupDummyAreaBase*>(object))
    {
        if (IFeatureLevelupCallback* const callback = feature->getFeatureLevelupCallback())
            callback->buyItemForLevelup(itemId, 1);
        return;
    }
    QMGameStateController::instance()->saveAction(object->m_areaData, "buyoneitem", "spend_rp",
                                                  actionParameters({{"id", std::to_string(itemId)}, {"from", "Store"}}),
                                                  0, 1, true);
}

void ShopLayer::updateDiscountInfo()
{
    // Packs say what the discount adds to them.
    onActivityUpdate();
    // While the discount lasts the labels stay on the class cells; once it is over they are taken
    // off all of them.
    if (DiscountData::sharedInstance()->isNowDiscounting())
        return;
    for (const auto& [row, cell] : m_typeCells)
        cell->removePromotionLabel();
}

void ShopLayer::goldChanged(int coins)
{
    if (Label* const label = getDispLabel(ShopResCoins))
        label->setString(GameUtil::formatNumber(coins));
}

void ShopLayer::moneyChanged(int amount)
{
    if (Label* const label = getDispLabel(ShopResRC))
        label->setString(GameUtil::formatNumber(amount));
}

void ShopLayer::onActivityUpdate()
{
    // updateClass() acts only on the class that is shown, so both can be named without asking
    // which one it is.
    updateClass("special_deal");
    updateClass("Currency");
}

/// In the next frame: a purchase may have raised the level, and its cell is still at work.
void ShopLayer::levelChanged(int)
{
    if (getShopType() != ShopTypeToken)
        scheduleOnce({this, &ShopLayer::showUnlockedItems}, 0);
}

void ShopLayer::showUnlockedItems(float)
{
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    for (engine::Object* const object : *m_shopCells)
    {
        auto* const cell = static_cast<ShopCell*>(object);
        const engine::Ref<ShopData> item(cell->getShopData());
        // Picks the items between the two levels. With an original level of 10 and a level of 12,
        // those unlocked at 11 and 12 are shown again, while those at 10 were open before and
        // those at 13 stay locked.
        if (!item || item->getUnlockLevel() <= player->getOriLevel() || item->getUnlockLevel() > player->getLevel())
            continue;
        cell->setShopData(item, this);
        cell->startDownloadCall();
    }
}

void ShopLayer::onBuyMysticalGift(int itemId)
{
    // For an id without store data the message still appears, with an empty name.
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    QMAlertWindow::Show(0,
                        getApp()->getLocalizationManager()->getStringWithString("mystery_box_purchase",
                                                                                item ? item->getName().c_str() : ""),
                        nullptr, Zentik::localized("OK"))
        ->showIcon(IconType_Item, itemId);
}
