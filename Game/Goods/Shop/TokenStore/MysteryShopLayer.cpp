/*
 * Runs the token store window on top of ShopLayer, where each class is a kind of token.
 * switchClasses() is the centre: after the base class has switched, it sets up the token counter,
 * refresh panel, lock hint, countdown and filter box for the kind. retrieveData() connects the
 * list to the offers of a kind and setItemViewList() shows it. Offers and lock states come from
 * the CMysteryStoreController singleton, and the filter choices are kept as one text in
 * ServerStoredData. Most methods derive the kind from m_classIndex, so they depend on the class
 * being set first.
 */
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Goods/Shop/ShopListLayer.h"
#include "Game/Goods/Shop/TokenStore/CMysteryShopCell.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopTypeCell.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

using engine::Node;

namespace
{
// Rows of the class list before the first class: row 2 is class 0.
constexpr int gapRows = 2;
constexpr const char* filterKey = "mysterystore_filter_check";
// The kinds that toggleKindFilter() writes. "general" and "vip" are absent because isFilterOn() is
// false for them whatever is stored.
constexpr const char* filteredKinds[] = {"yellow", "green", "blue", "purple", "red", "festival", "cruisers"};

/// What the kinds pay with, and which counter shows it.
constexpr struct
{
    const char* kind;
    int tokenId;
    // Matched by getDispLabel(). The last two kinds share 7, since only one of them is on display
    // at a time.
    int displayMode;
    int guide; ///< a slide
} tokens[] = {{"green", GreenToken, 2, 1},      {"yellow", YellowToken, 3, 2}, {"blue", BlueToken, 4, 3},
              {"purple", PurpleToken, 5, 4},    {"red", RedToken, 6, 5},       {"festival", FestivalToken, 7, 6},
              {"cruisers", CruisersToken, 7, 7}};

CMysteryStoreController* store()
{
    return CMysteryStoreController::getInstance();
}
}

MysteryShopLayer* MysteryShopLayer::create(int focusTradeId, int classIndex, int tab, bool arrow, bool,
                                           bool showGuideAgain, bool skipGuide)
{
    auto* const window =
        engine::make<MysteryShopLayer>(focusTradeId, classIndex, tab, arrow, showGuideAgain, skipGuide);
    if (!window)
        return nullptr;
    // Opening the window counts as having seen the new offers, so the marks go, but only once the
    // window exists.
    for (const char* const kind : {"green", "blue", "yellow", "purple"})
        store()->getFreshStatus().setFreshStatus(kind, false);
    // A locked "general" keeps its mark.
    if (store()->isKindUnlocked("general"))
        store()->getFreshStatus().setFreshStatus("general", false);
    return window;
}

MysteryShopLayer::MysteryShopLayer() : m_status(this)
{
    for (const char* const sheet : {"Guide_Store.plist", "RcPromotion.plist", "Icon_festival.plist"})
        loadTextureSheet(sheet);
}

MysteryShopLayer::~MysteryShopLayer()
{
    for (const char* const sheet : {"Guide_Store", "RcPromotion"})
        unloadTextureSheet(sheet);
}

bool MysteryShopLayer::init(int focusTradeId, int classIndex, int tab, bool arrow, bool showGuideAgain, bool skipGuide)
{
    // Both are set before the base init, so that any list built during it already follows them.
    m_showsGuideAgain = showGuideAgain;
    m_skipsGuide = skipGuide;
    if (!ShopLayer::init(focusTradeId, classIndex, tab, arrow, arrow, showGuideAgain, nullptr, false, nullptr, nullptr))
        return false;
    setAppearFromPos(false);
    store()->requestGetAdTimeMysteryStore();
    return true;
}

void MysteryShopLayer::onEnter()
{
    ShopLayer::onEnter();
    getApp()->getEventCenter()->sigMysteryTokenChanged.connect(this, &MysteryShopLayer::tokenChanged);
    // Once a second, which is the step of the countdown.
    schedule({this, &MysteryShopLayer::updateMysteryCountingDownLabel}, 1);
}

void MysteryShopLayer::onExit()
{
    getApp()->getEventCenter()->sigMysteryTokenChanged.disconnect(this);
    // The callbacks mustn't reach a window that has left the screen.
    AdCenter::instance()->unregisterAdFinishCallBack();
    AdCenter::instance()->unregisterAdPlayCallBack();
    ShopLayer::onExit();
}

void MysteryShopLayer::close()
{
    // Closing may release the last other reference, yet the loading screen is still to be hidden
    // afterwards.
    const engine::Ref<MysteryShopLayer> keep(this);
    m_shopCells->removeAll();
    GameScene::sharedInstance()->closeMysteryShopLayer();
    hideBuyLoadingScreen();
}

void MysteryShopLayer::reloadMysteryShop()
{
    m_cellToBuy = nullptr; // its offer may have gone
    switchClasses(m_classIndex, m_tab);
}

// The kinds

std::string MysteryShopLayer::getMysShopTypeById(int classIndex)
{
    return ShopConfigImp::sharedConfigImp()->getClassName(classIndex, ShopTypeToken);
}

engine::TableViewCell* MysteryShopLayer::tableCellAtIndex(engine::TableView*, unsigned index)
{
    // Held by reference, so a cell created below is stored and later calls return the same one.
    // The lock state is therefore asked for only at creation.
    engine::Ref<ShopTypeCell>& cell = m_typeCells[index];
    if (!cell && index < m_classNames.size())
    {
        // The lock test takes a class, not a row, hence the subtraction: row 5 asks for class 3.
        cell =
            MysteryShopTypeCell::create(m_classNames[index], false, isTypeCellLocked(static_cast<int>(index) - gapRows),
                                        m_normalTypeTemplate, m_selectedTypeTemplate);
        if (cell)
            cell->setIndex(static_cast<int>(index));
    }
    return cell;
}

bool MysteryShopLayer::isTypeCellLocked(int classIndex)
{
    const std::string kind = getMysShopTypeById(classIndex);
    // Rows without a kind, such as gaps, don't count as locked.
    if (kind.empty())
        return false;
    if (kind == "red")
    {
        // Once open it stays so, whatever becomes of the friends.
        constexpr const char* isOpen = "has_unlocked_red_store";
        const bool isUnlocked = store()->isRedStoreUnlocked();
        // Written only the first time, as this method runs again for every switch of class.
        if (isUnlocked && !ServerStoredData::instance()->getBoolForKey(isOpen, false))
            ServerStoredData::instance()->setBoolForKey(isOpen, true);
        return !isUnlocked;
    }
    if (kind == "cruisers")
        return !CruisersUtil::isCruiserUnlocked();
    // The required level itself is enough: with 3 required, level 2 is locked and level 3 is open.
    if (kind == "vip")
        return VipManager::instance()->getCurrLevel() < store()->getKindUnlockLevel(kind);
    return !store()->isKindUnlocked(kind);
}

void MysteryShopLayer::refreshView()
{
    if (m_typeView)
        m_typeView->reloadData();
    // The list works in rows, so the class is converted first.
    switchClassesAndScrollClassList(getRowOfClass(m_classIndex), m_tab);
}

void MysteryShopLayer::switchClasses(int classIndex, int tab)
{
    // Comes first, because getKind() below reads the class index that the base class works with.
    ShopLayer::switchClasses(classIndex, tab);
    const std::string kind = getKind();
    const bool isForTokens = kind != "general" && kind != "vip";
    showPart({TagEmptyTip}, false);
    showPart({TagFilter}, isForTokens);
    showPart({TagRoof, TagCollectableHelp, 1, 41}, false);
    showTokens(kind);
    initRefreshPanel();
    // Must follow the lines that show the filter, since it hides the filter again for a locked
    // kind.
    if (updateLockHint())
        setNodeVisible(m_indicator, false);
    m_status.initTokenLabel(getCountingDownNode());
    // setItemViewList() makes the status visible, so it has to be hidden again here for "vip".
    if (kind == "vip")
        m_status.setVisible(false);
    tickFilter(isFilterOn(kind));
}

/// The counter of the kind's token takes the place of that for coins.
void MysteryShopLayer::showTokens(const std::string& kind)
{
    constexpr int coinsAndGems = 1;
    constexpr int iconTag = 43;
    // Called by its qualified name because the override in this class does nothing.
    ShopLayer::initDispResource();
    m_displayMode = coinsAndGems;
    const auto token = std::ranges::find_if(tokens, [&kind](const auto& entry) { return kind == entry.kind; });
    // "general" and "vip" have no entry and keep the usual display with mode 1.
    if (token == std::end(tokens))
        return;
    m_displayMode = token->displayMode;
    Node* const display = findPart({TagRoof, TagCoins});
    // A negative count is shown as 0.
    const int count = std::max(0, GlobalData::instance()->getTokenData(token->tokenId));
    initDispNode(display, getTokenIconFile(token->tokenId).c_str(), "panelui_woodheng_1.png",
                 GameUtil::formatNumber(count).c_str());
    if (Node* const icon = display ? display->childByTag(iconTag) : nullptr)
        icon->setScale(0.8f);
}

engine::Label* MysteryShopLayer::getDispLabel(ShopResType type)
{
    constexpr int textTag = 42;
    constexpr int last = 7;
    // Null means that this resource has no label now, so a change to it can't overwrite another's
    // number. Mode 1 shows ShopResRC and the type with value 2. Higher types are capped: values 8
    // and 9 both give 7, the mode that the last two kinds share.
    const bool isShown = type == ShopResRC ? m_displayMode == 1 : m_displayMode == std::min(type - 1, last);
    return isShown
               ? dynamic_cast<engine::Label*>(findPart({TagRoof, type == ShopResRC ? TagPremium : TagCoins, textTag}))
               : nullptr;
}

void MysteryShopLayer::tokenChanged(int tokenId, int change)
{
    m_status.tokenChanged(tokenId, change);
}

void MysteryShopLayer::updateMysteryCountingDownLabel(float)
{
    m_status.updateCountingDownLabel();
}

Node* MysteryShopLayer::getCountingDownNode()
{
    const std::string kind = getKind();
    if (kind.empty())
        return nullptr;
    // "general" counts down inside its refresh panel, the other kinds beside the list.
    return kind == "general" ? findPart({TagItems, TagRefreshPanel, 4}) : findPart({TagItems, TagTokenCountdown});
}

// Why there is nothing to buy

bool MysteryShopLayer::updateLockHint()
{
    const std::string kind = getKind();
    const bool isLocked = isTypeCellLocked(m_classIndex);
    CMysteryStoreData* const data = store()->getMysteryStoreDatabyType(kind);
    // The lock text has precedence. An open kind without offers is reported as bought out, and an
    // empty text means that there is something to buy.
    const std::string text = isLocked                                ? store()->getLockText(kind)
                             : !data || !data->hasMysteryStoreSize() ? Zentik::localized("mystery_store_bought_all")
                                                                     : "";
    showSheep(text);
    // A kind that is open but empty keeps its filter box, because switching the filter off may
    // bring offers back.
    if (isLocked)
        showPart({TagFilter}, false);
    return !text.empty();
}

// The offers

void MysteryShopLayer::retrieveData(int classIndex, int)
{
    // Uses the class passed in, which needn't be the current one yet.
    const std::string kind = getMysShopTypeById(classIndex);
    m_mysteryDataSource.clear();
    CMysteryStoreData* const data = store()->getMysteryStoreDatabyType(kind);
    const bool isFiltered = isFilterOn(kind);
    // Set before the size is asked for, as the filter can leave nothing to show.
    if (data)
        data->setFilterItem(isFiltered);
    if (data && data->hasMysteryStoreSize())
        m_mysteryDataSource.init(m_cellSize, data->getMysteryStoreSize(), this, data, m_showId);
    else if (kind != "general" && !(data && isFiltered) && m_requestedKinds.insert(kind).second)
        store()->requestUpgradeOneMysStore(kind);
}

void MysteryShopLayer::setItemViewList()
{
    constexpr const char* hasSeenArrow = "is_show_mystery_arrow_tip";
    m_status.setVisible(true);
    ServerStoredData* const marks = ServerStoredData::instance();
    // Skipping outranks both other conditions. Otherwise the arrow shows when asked for again or
    // when the player has no mark yet, and the line that resets the flag keeps later switches of
    // class from repeating it.
    if (!m_skipsGuide && (m_showsGuideAgain || !marks->getBoolForKey(hasSeenArrow, false)))
    {
        showGuideLayer(m_showsGuideAgain ? 0.9f : 0.5f, true);
        marks->setBoolForKey(hasSeenArrow, true);
        m_showsGuideAgain = false;
    }
    if (!m_itemView)
        return;
    showList(m_mysteryDataSource, getItemListContainer()->getContentSize());
}

void MysteryShopLayer::setShopListTouchEnabled(bool enabled)
{
    ShopLayer::setShopListTouchEnabled(enabled);
    // The cast relies on the array holding only shop cells, which is all that MysteryDataSource
    // adds.
    for (engine::Object* const cell : *m_shopCells)
        static_cast<CMysteryShopCell*>(cell)->enableTouch(enabled);
}

void MysteryShopLayer::checkToTurnCell(engine::Touch* touch)
{
    if (m_isRefreshAnimating)
        return;
    // The array also keeps cells that are off the screen, so only running ones are tested. The
    // first one hit takes the touch.
    for (engine::Object* const object : *m_shopCells)
        if (auto* const cell = static_cast<CMysteryShopCell*>(object); cell->isRunning() && cell->isTouched(touch))
            return cell->checkToTurn(touch);
}

// The filter for what the player can't have more of: "yellow:true,green:false"

bool MysteryShopLayer::isFilterOn(const std::string& kind)
{
    if (kind == "general" || kind == "vip")
        return false;
    // The colon is part of the comparison, so a kind can't match a longer name that starts the
    // same way. With "yellow:true,green:false", yellow is on, green is off and blue, which has no
    // entry, is on by default.
    for (const std::string& entry : GameUtil::split(ServerStoredData::instance()->getStringForKey(filterKey, ""), ','))
        if (entry.starts_with(kind + ":"))
            return entry == kind + ":true";
    return true;
}

void MysteryShopLayer::toggleKindFilter()
{
    const std::string toggled = getKind();
    std::string text;
    // Rewrites the choice of every listed kind and flips just the current one, as the comparison
    // acts as an exclusive or. With green stored as false and toggled, false != true gives "true";
    // an untouched yellow gives true != false, so "true" stays. The stored text is read throughout
    // the loop and must be replaced only after it.
    for (const char* const kind : filteredKinds)
        text += (text.empty() ? "" : ",") + std::string(kind) + ":" +
                (isFilterOn(kind) != (kind == toggled) ? "true" : "false");
    ServerStoredData::instance()->setStringForKey(filterKey, text);
    refreshView();
}

void MysteryShopLayer::initCheckBox()
{
    ShopLayer::initCheckBox();
    setFilterText("mystery_store_selected");
}

// Guides

void MysteryShopLayer::showGuideLayer(float delay, bool stayOnTap)
{
    constexpr float fromTheSide = 90;
    Node* const button = findPart({TagMenu, TagTokenHelp});
    CArrowGuideLayer* const arrow = button ? CArrowGuideLayer::create(button, false, delay, !stayOnTap) : nullptr;
    if (!arrow)
        return;
    arrow->setArrowRotation(fromTheSide);
    addChild(arrow);
}

void MysteryShopLayer::onBtnMysteryTips()
{
    constexpr int vipSlide = 8;
    const std::string kind = getKind();
    if (kind == "general")
    {
        showSlides("Guide_Store.ccbi", {Zentik::localized("store_mystery_introduction_title")});
        return;
    }
    const auto token = std::ranges::find_if(tokens, [&kind](const auto& entry) { return kind == entry.kind; });
    // A kind with neither a token nor the vip slide has nothing to explain.
    if (token == std::end(tokens) && kind != "vip")
        return;
    // The arrow points at the button just pressed, so it has done its work.
    removeArrow();
    showSlideWindow(SlideWindow::create(loadSingleSlideFromCCBI("mysteryStoreGuide.ccbi",
                                                                token == std::end(tokens) ? vipSlide : token->guide,
                                                                Zentik::localized("mystery_token_not_enough")),
                                        false),
                    false);
}

// The way to the other shop

void MysteryShopLayer::initRoof()
{
    // Goes through all roofs so that exactly one of them, TokenStore, is on.
    for (int i = OnHomeFarm; i <= TokenStore; ++i)
        showRoof(i, i == TokenStore);
}

void MysteryShopLayer::initSwitchShopArea()
{
    constexpr float width = 70;
    constexpr int captionTag = 103;
    // Here the button must lead back to the ordinary shop, so each pair of parts is swapped.
    showPart({TagMenu, TagToTokenStore}, false);
    showPart({TagMenu, TagToShop}, true);
    showPart({TagRoof, TagShopSign}, true);
    showPart({TagRoof, TagTokenSign}, false);
    Node* const button = findPart({TagRoof, TagShopSign, TagSignCaption});
    if (!button)
        return;
    // Without this, another call would lay a second caption over the first.
    button->removeChildByTag(captionTag);
    const float room = getApp()->getGraphicsContext()->adjustedScale(width);
    engine::Label* const caption =
        makeCaption(Zentik::localized("store_switch_button"), CFontManager::shareFontManager()->getSpecialTextFont(),
                    {room, room / 2});
    caption->setPosition(button->getContentSize().width / 2, button->getContentSize().height / 2);
    button->addChild(caption, 20, captionTag);
}

void MysteryShopLayer::switchShop()
{
    // Fetched into a local, because this window may be gone after close() and no member may be
    // used from then on.
    ShopTab last;
    controllers()->getShopController()->getShopTab(last);
    close();
    GameScene::sharedInstance()->showShopLayer(0, last.classIndex, last.tabIndex, true, true, false, nullptr, false,
                                               nullptr, nullptr);
}

void MysteryShopLayer::serilizeIndexAndNum()
{
    // The controller outlives the window, so the position isn't lost with it.
    store()->setShopClassesIndex(m_classIndex);
    store()->setShopTabNum(m_tab);
}
