/*
 * Shows the tasks of the current expansion story, takes payment for what is unfinished, and
 * enlarges the farm. init builds the frame, the list and the expand button, and then lets
 * setupTask, which stands with the other row methods in CMapExpandLayerTasks.cpp, fill them. A
 * press on the button runs through onMenuPressed and onPreExpand, which may ask about the price,
 * to onExpand, which pays, takes coins and goods, extends the map and leaves. Progress lives in
 * the story object borrowed from the task service, so it is refreshed there before rows or prices
 * are read from it.
 */
#include "Game/Farm/Map/Expansion/CMapExpandLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/ExpansionTasks.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Settings/Rating/ReviewLayer.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <string_view>

using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
/// Children of the layout, and the buttons in them.
enum Part : int
{
    // This tag marks both the holder in the layout and the button that init puts into it.
    // onMenuPressed reads it from the button.
    PartExpand = 2,
    PartList = 3,
    PartClose = 4
};

// Tells an answer about skipping one row from an answer about the whole expansion.
constexpr int skipAlertTag = 9527;

CTaskListener* listener()
{
    return CTaskService::instance()->getListener();
}
}

CMapExpandLayer* CMapExpandLayer::create()
{
    return engine::make<CMapExpandLayer>();
}

CMapExpandLayer::CMapExpandLayer()
    : CBaseLayer("CMapExpandLayer"), m_story(&CTaskService::instance()->getCurrExpandStory())
{
}

CMapExpandLayer::~CMapExpandLayer()
{
    unloadTextureSheet("ExpandUI");
}

bool CMapExpandLayer::init()
{
    // In guide mode the panel is refused before anything is loaded or played.
    if (!Layer::init() || CGuideService::instance()->isInGuideMode())
        return false;
    // The rows read their counts from the story, so these are brought up to date before setupTask
    // draws them.
    listener()->updateExpandTaskProgress(*m_story);
    m_task = CTaskService::instance()->getStoryData(m_story->id);
    if (!m_task)
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "no story brings more land");
        return false;
    }
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    setContentSize(engine::Director::instance()->getWindowSize());
    setMask(MaskLayer::create());
    getMask()->setIsCloseButtonEnabled(false);
    addChild(getMask(), -1);
    loadTextureSheet("ExpandUI.plist");
    Node* const root =
        getApp()->getLayoutManager()->loadCCBLayout("ExpandUI.ccb", {this, &CMapExpandLayer::onMenuPressed});
    Node* const area = root ? root->childByTag(PartList) : nullptr;
    Node* const buttons = root ? root->childByTag(PartExpand) : nullptr;
    if (!area || !buttons)
        return false;
    addChild(root);
    setPanel(root);

    engine::ScrollView* const list = engine::ScrollView::create();
    list->setAnchorPoint({0, 0});
    list->setViewSize(area->getContentSize());
    list->setDirection(engine::ScrollDirection::Vertical);
    list->setDelegate(this);
    area->addChild(list);
    // The area holds the list as its child; the member is a weak reference.
    m_list = list;

    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    MenuItemLabelImage* const button = MenuItemLabelImage::create(
        Zentik::localized("task_expansion_expand"), font.fontFile, static_cast<float>(font.size),
        textures->spriteWithFrameNameSafe("button_blue0.png"), textures->spriteWithFrameNameSafe("button_blue0.png"),
        textures->spriteWithFrameNameSafe("button_gray0.png"), {this, &CMapExpandLayer::onMenuPressed});
    const Size& size = root->getContentSize();
    button->setPosition(0.5f * size.width, -0.02f * size.height);
    button->setTextColor(font.color);
    buttons->addChild(button, 1, PartExpand);
    m_expandButton = button;
    // Comes last, since it needs the panel, the list and the expand button, whose price it sets
    // through updateExpandButton.
    setupTask();
    return true;
}

void CMapExpandLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CMapExpandLayer::internetImageReady);
    getApp()->getEventCenter()->sigStoreProductChanged.connect(this, &CMapExpandLayer::onProductChanged);
    willShow();
    startTouches(this, true);
}

void CMapExpandLayer::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->sigStoreProductChanged.disconnect(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    // This signal is connected when the player opens the coin trade from a row, not in onEnter, so
    // here it may or may not be connected.
    getApp()->getEventCenter()->sigGoldChanged.disconnect(this);
    CBaseLayer::onExit();
}

// The way out

void CMapExpandLayer::leave()
{
    // A second press while the panel is already closing doesn't start the closing again.
    if (!willBeClosed())
        willClose(0);
}

void CMapExpandLayer::close()
{
    setWillClosed();
    GameScene::sharedInstance()->closeMapExpandLayer();
}

bool CMapExpandLayer::respondToBackBtn()
{
    leave();
    return true;
}

void CMapExpandLayer::setExtendTile(int first, int second)
{
    m_extendTile[0] = first;
    m_extendTile[1] = second;
}

void CMapExpandLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    // The cast isn't checked, so this callback may be given to nodes only.
    const int tag = static_cast<Node*>(sender)->getTag();
    if (tag == PartExpand && !willBeClosed())
        onPreExpand();
    else if (tag == PartClose)
        leave();
}

void CMapExpandLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    GameScene* const farm = GameScene::sharedInstance();
    // Index 0 carries out what the alert was last set up for, either another try or the shop.
    // Other answers to a skip alert change nothing.
    if (window && window->getTag() == skipAlertTag)
    {
        if (index == 0)
            m_skipAlert == AlertAction::TriesAgain ? onSkipSubTask() : farm->showRcTabInShop();
        return;
    }
    if (index == 0)
        return m_expandAlert == AlertAction::TriesAgain ? onExpand() : farm->showRcTabInShop();
    if (GlobalData::instance()->getConfigData()->getReloadTaskDetail())
    {
        // The panel is built anew to show the tasks as they are now. The scene is held in a local
        // variable, so no member of this panel is needed after the close.
        farm->closeMapExpandLayer();
        farm->showMapExpandLayer();
    }
}

// The land

void CMapExpandLayer::updateExpandButton()
{
    // Both values are reset because the listener fills them in through its parameters. A price
    // left at 0 gives the button its plain caption.
    m_price = 0;
    bool canExpand = true;
    listener()->isTaskCompleted(*m_story, m_price, canExpand);
    m_expandButton->setTextString(
        m_price ? getApp()->getLocalizationManager()->getStringWithInt("task_expansion_expand_rc", m_price)
                : Zentik::localized("task_expansion_expand"),
        0);
    m_expandButton->setEnabled(canExpand);
}

void CMapExpandLayer::onPreExpand()
{
    // The price the player saw is kept, as m_price can change while the reminder is open. An
    // expansion without a price goes ahead without a question.
    m_askedPrice = m_price;
    if (m_price < 1)
        return onExpand();
    RCConsumeReminder::instance()->showReminderIfNeeded(m_price, {this, &CMapExpandLayer::onExpand});
}

void CMapExpandLayer::onExpand()
{
    // If progress changed the price meanwhile, the player agreed to a different amount, so nothing
    // is charged.
    if (willBeClosed() || m_price != m_askedPrice) // goods may have been used under the question
        return;
    if (!canPay({kPropertyRc, m_price}))
    {
        // Set before the shortage is shown, because clickedButtonAtIndex reads it when the answer
        // comes.
        m_expandAlert = AlertAction::OpensShop;
        return GameScene::sharedInstance()->showShortage(m_price, kPropertyRc);
    }
    ExpandData* const land = m_task->getExpandData();
    if (!land)
        return engine::reportAssertion(__FILE__, __func__, __LINE__, "the story brings no land");
    getApp()->getAudioService()->playEffect("fast_production_sound_effect.mp3");
    removeTodos(*m_story, -1, ExpansionKind::Strip);
    for (int i = 0; i < static_cast<int>(m_task->getSubTaskDataCount()); ++i)
    {
        SubTaskData* const subTask = getSubTask(i);
        // Finished rows cost nothing here. An unfinished row that can't be paid stops the
        // expansion before coins, goods or the map are touched.
        if (!isUnfinished(*m_story, *subTask) || paySubTask(i, *subTask))
            continue;
        m_expandAlert = AlertAction::OpensShop;
        return GameScene::sharedInstance()->showShortage(subTask->getSpendRp(), kPropertyRc);
    }
    if (m_askedPrice > 0)
        QMAnimation::showSpent(getSpentText({kPropertyRc, m_askedPrice}),
                               convertToWorldSpace({getContentSize().width / 2, getContentSize().height / 2}));

    bool takeCoins = true;
    bool takeItem = true;
    // Has to follow the payments above, since rows paid there count as skipped. If the coin row
    // was paid with kPropertyRc, its coins aren't taken as well.
    getConsumeData(takeCoins, takeItem);
    const int size = land->getSize();
    const int item = land->getItemId();
    BarnController* const barn = controllers()->getBarnController();
    if (takeCoins)
        GlobalData::instance()->deductGold(land->getCoins());
    // Goods are taken in full or not at all: the id must be at least 1, the product known, and the
    // barn must hold the whole amount.
    if (takeItem && item >= 1 && barn->getProductData(item) && barn->getProductCount(item) >= land->getItemCount())
        barn->deductProductFromStore(item, land->getItemCount());

    // The id is read before the listener moves on to the next story, so the share dialog below
    // gets the finished one.
    const int storyId = m_task->getId();
    listener()->linkToNextExpandTask(false);
    // The second farm extends through its own block, while the main farm stores a new size and
    // extends the scene.
    if (currentScene() == SceneTypeSecondFarm)
    {
        if (GameMapExpand* const block = controllers()->getMapTileController()->getGameMapExpandBlock())
            block->expand();
    }
    else
        internalExpandMap(size);
    leave();
    controllers()->getFeedRewardController()->showShareDialogIfNeed("expand", storyId);
    constexpr int sizeThatDeservesReview = 15;
    if (size == sizeThatDeservesReview)
        ReviewLayer::showReviewLayer();
}

void CMapExpandLayer::getConsumeData(bool& takeCoins, bool& takeItem)
{
    // This only ever clears the flags, so the caller must set both to true first. Rows that
    // weren't skipped leave them alone.
    for (int i = 0; i < static_cast<int>(m_task->getSubTaskDataCount()); ++i)
    {
        const SubTaskData* const subTask = getSubTask(i);
        if (!isSkippedByRc(*m_story, i))
            continue;
        if (std::string_view(subTask->getFilter()) == "coins")
            takeCoins = false;
        else if (std::string_view(subTask->getAction()) == "collect_product")
            takeItem = false;
    }
}

void CMapExpandLayer::internalExpandMap(int size)
{
    constexpr int tilesInBlock = 4;
    // Sizes count blocks of 4 tiles, so a size of 15 makes a side of 60 tiles.
    const auto side = static_cast<float>(tilesInBlock * size);
    GameUtil::publishGameMapStateEvent(GameMapState_normal);
    // The new size is stored before the action is saved, the events are sent and the scene
    // extends, so all of them find it in place.
    GlobalData::instance()->setCurrentMapSize({side, side});
    saveFarmAction("expand", engine::Dictionary::create());
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigGameEvent(QMEvent("buy_item", "expand_ranch", 1));
    events->sigGameEvent(QMEvent("default", "size_x", 1));
    GameScene::sharedInstance()->extend();
}
