/*
 * Pays the level-up award, shows it with the items the level unlocks, and hands over to the gift
 * panel or the follow-up steps. init pays first, gathers the items, then loads the layout and
 * fills the named nodes it assigned. From there the animation sequences carry the panel: the end
 * of "open" makes it ready, "idle" repeats with a twinkling star, and the end of "close" calls
 * close(). Whether m_unlocked is empty selects between two sets of nodes and sequences, so it must
 * be filled before either is looked up.
 */
#include "Game/Progress/Levels/LevelupLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Platform/Random.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Progress/Levels/CLevelupGiftLayer.h"
#include "Game/Progress/Levels/CLevelupHelper.h"
#include "Game/Progress/Levels/LevelupUnlockCell.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/Fireworks.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
constexpr int columns = 3;
// Two rows of three, so six cells to a page.
constexpr int cellsOnPage = 2 * columns;
constexpr int captionAreaTag = 3;
constexpr int starTag = 4;
// Up to and including this level a tap anywhere closes the panel; above it the player has to use
// the button or the back key.
constexpr int lastLevelClosedByAnyTap = 8;
constexpr const char* sounds[] = {"levelup.mp3", "celebration_fireworks.mp3"};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

// The position in the list is the rank: "buildings" gives 0 and "products" 4. An unknown type
// gives 7 and so sorts behind all the known ones.
int getRank(std::string_view type)
{
    constexpr std::string_view order[] = {"buildings", "gear",        "animals",    "trees",
                                          "products",  "collectable", "decorations"};
    return static_cast<int>(std::find(std::begin(order), std::end(order), type) - std::begin(order));
}

/// Flags of countries would fill the pages.
bool hasPlace(const StoreData& item)
{
    return item.getType() != "decorations" || item.getKind() != "flags";
}
}

LevelupLayer* LevelupLayer::create()
{
    return engine::make<LevelupLayer>();
}

bool LevelupLayer::init()
{
    constexpr int fireworks = 6;
    if (!Layer::init())
        return false;
    m_level = player().getLevel();
    payAward(); // first, for without its layout there is no panel
    // Made before the layout loads, so a failed load does not cost the player the gift either.
    m_gift = CLevelupGiftLayer::create(m_level);
    loadTextureSheet("150levelup.plist");
    // Has to come before getOfForm and getSequence are used, since both depend on whether anything
    // was unlocked.
    gatherUnlockedItems();
    const char* const layout = player().getSeniorLevel() > 0 ? "150LevelupPanel.ccbi" : "LevelupPanel.ccbi";
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayoutFromCache(layout, this, &animations, true);
    if (!root)
        return false;
    m_animations = animations;
    const Size& window = engine::Director::instance()->getWindowSize();
    root->setPosition(0.5f * window.width, 0.5f * window.height);
    addChild(root);
    setPanel(root);

    const Node* const room = m_nodes.get("npcNode");
    // The boy appears only when there are items to show and the layout has a place for him.
    if (Node* const boy = room && !m_unlocked.empty() ? FX::createBoyJump() : nullptr)
    {
        const Point place(0.85f * room->getContentSize().width, 0.7f * room->getContentSize().height);
        // The place is measured inside npcNode but he becomes a child of root, so the point goes
        // through world space.
        boy->setPosition(root->convertToNodeSpace(room->convertToWorldSpace(place)));
        root->addChild(boy, -1); // he looks over the window's edge
    }
    if (auto* const title = m_nodes.get<Label>("titleLabel"))
        GameUtil::adjustLabelToNodeWidth(m_nodes.get("titleNode"), title, 0);
    addLevel();
    addAward();
    addPages();
    controllers()->getTLMissionController()->getContext()->showNewLimiteStory();
    addChild(Fireworks::create(fireworks));
    return true;
}

// With nothing unlocked the layout's other form is used, whose names end in 1: "rcIcon" becomes
// "rcIcon1". Null when the layout has no such node of type T.
template <class T> T* LevelupLayer::getOfForm(const char* member) const
{
    return m_nodes.get<T>((member + std::string(m_unlocked.empty() ? "1" : "")).c_str());
}

// The same rule for sequences: "open" plays as "open1" when nothing was unlocked. Callbacks must
// compare against this result, not the bare name.
std::string LevelupLayer::getSequence(const char* name) const
{
    return name + std::string(m_unlocked.empty() ? "1" : "");
}

bool LevelupLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler LevelupLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // The layout can bind only this one handler by name; other names get an empty one.
    if (std::string_view(name) != "menuCallback")
        return {};
    return {this, &LevelupLayer::menuCallback};
}

engine::ControlHandler LevelupLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// What it shows

void LevelupLayer::gatherUnlockedItems()
{
    const auto& byLevel = controllers()->getShopController()->getLevel2UnlockItemMap();
    const auto found = byLevel.find(player().getLevel());
    // A level without unlocks leaves m_unlocked empty, which is a normal case and switches the
    // panel to its other form.
    if (found == byLevel.end())
        return;
    m_unlocked = found->second;
    // The stable sort keeps the shop's own order among items of the same rank.
    std::stable_sort(m_unlocked.begin(), m_unlocked.end(),
                     [](const StoreData* first, const StoreData* second)
                     { return getRank(first->getType()) < getRank(second->getType()); });
}

void LevelupLayer::addLevel()
{
    constexpr int fontSize = 40;
    const std::string level = std::to_string(player().getLevel());
    getApp()->getTrackingService()->fire(("level_up_" + level).c_str(), 1);
    CFontManager::fontConfig font = fonts().getStatNumberFont(fontSize);
    font.color = {255, 255, 0};
    addCaption(m_nodes.get("levelNode"), level, font);
}

void LevelupLayer::payAward()
{
    GlobalData* const data = GlobalData::instance();
    // One reward for each level gained: a difference of 2 at 5 coins a level pays 10. The totals
    // are kept so that addAward shows exactly what was paid.
    m_coins = data->getSavedLevelDiff() * data->levelUpCoinReward;
    m_premium = data->getSavedLevelDiff() * data->levelUpRcReward;
    data->addGold(m_coins);
    data->addMoney(m_premium);
}

void LevelupLayer::addAward()
{
    constexpr float fontSize = 12;
    const CFontManager::fontConfig font = fonts().getSubStatNumberFont();
    const std::pair<const char*, int> amounts[] = {{"coinsCount", m_coins}, {"rcCount", m_premium}};
    for (const auto& [member, amount] : amounts)
    {
        Node* const area = getOfForm(member);
        // Each amount stands alone, so a layout lacking one area still shows the other.
        if (!area)
            continue;
        Label* const label = Label::create("x " + std::to_string(amount), font.fontFile,
                                           static_cast<float>(fonts().getFontSize(fontSize)));
        label->setColor(font.color);
        // Anchored at the middle of its left edge, so longer numbers grow to the right.
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(0, 0.5f * area->getContentSize().height);
        area->addChild(label);
    }
}

void LevelupLayer::addPages()
{
    Node* const model = m_nodes.get("templeteNode");
    Node* const area = m_nodes.get("scrollNode");
    if (!model || !area)
        return;
    // The model is only a pattern for the cells, so it is hidden even when no cells follow.
    model->setVisible(false);
    if (m_unlocked.empty())
        return;
    CFontManager::fontConfig newFont = fonts().getBodyTextFont(false);
    newFont.size = fonts().getFontSize(10);
    newFont.color = {255, 255, 255};
    // Put on the model before the cells are created from it.
    addCaption(model->childByTag(captionAreaTag), Zentik::localized("new_subtab"), newFont);

    const Size size = area->getContentSize();
    const Size cellSize(size.width / columns, size.height / 2);
    CPageScrollView* const view = CPageScrollView::create();
    view->setDirection(engine::ScrollDirection::Horizontal);
    view->setViewSize(size);
    view->setPageWidth(size.width);
    view->enableMove(static_cast<int>(m_unlocked.size()) > cellsOnPage);
    area->addChild(view);
    m_pages = view;
    for (StoreData* const item : m_unlocked)
    {
        LevelupUnlockCell* const cell =
            hasPlace(*item) ? LevelupUnlockCell::create(model, item->getId(), cellSize, this) : nullptr;
        if (!cell)
            continue;
        // Counting the cells made, not the items seen, closes the gap that a skipped item would
        // leave.
        const int place = static_cast<int>(m_cells.size());
        // Cells fill a page row by row before the next page starts. Place 7 gives column 3 * 1 + 1
        // = 4 and row 2, which is even: second page, middle column, upper row. Place 4 gives
        // column 1 in the lower row of the first page.
        const int column = columns * (place / cellsOnPage) + place % columns;
        const bool isUpperRow = place / columns % 2 == 0;
        // The y axis points up, so the upper row sits one cell height above zero.
        cell->setPosition(cellSize.width * static_cast<float>(column), isUpperRow ? cellSize.height : 0);
        view->addChild(cell);
        m_cells.push_back(cell);
    }

    // Rounds up: 6 cells make one page, 7 make (7 + 5) / 6 = 2, and none make 0.
    const int pages = (static_cast<int>(m_cells.size()) + cellsOnPage - 1) / cellsOnPage;
    view->setContentSize({size.width * static_cast<float>(pages), size.height});
    view->setPageNum(pages);
    view->setFlipPageBtn(m_nodes.get<engine::MenuItem>("leftBtn"), m_nodes.get<engine::MenuItem>("rightBtn"));
    if (Node* const pageArea = m_nodes.get("pageNode"))
    {
        CFontManager::fontConfig font = fonts().getSubStatNumberFont();
        Label* const label = Label::create("", font.fontFile, static_cast<float>(font.size));
        label->setColor({155, 75, 15});
        label->setPosition(0.5f * pageArea->getContentSize().width, 0.5f * pageArea->getContentSize().height);
        pageArea->addChild(label);
        view->setPageLabel(label);
    }
    // Comes after the page count, buttons and label are set, so that the view has them all when it
    // is refreshed.
    view->setCurrPage(0, false);
    view->updateUI();
}

/// The star of one item on the page in view.
void LevelupLayer::twinkle()
{
    // Without cells the count below would be 0 and the remainder undefined. Having cells also
    // proves that the model exists, since addPages makes none without it.
    if (m_cells.empty() || !m_pages)
        return;
    const int first = m_pages->getCurrPage() * cellsOnPage;
    // The last page may be partly filled: with 8 cells, page 1 starts at 6 and has 2, so 6 or 7 is
    // chosen.
    const int count = std::min(cellsOnPage, static_cast<int>(m_cells.size()) - first);
    const auto chosen = static_cast<size_t>(first + engine::Random::next() % count);
    Node* const star = m_cells[chosen]->getStar();
    const Node* const model = m_nodes.get("templeteNode");
    if (!star)
        return;
    // The movement is taken from the model's star in the "idle" sequence and run on the star of
    // the chosen cell.
    if (engine::Action* const action = m_animations->getActionNodeByName("idle", model->childByTag(starTag), false))
        star->runAction(action);
}

// On and off the stage

void LevelupLayer::onEnter()
{
    CBaseLayer::onEnter();
    // Reset on each entry, so the panel ignores closing until its opening is over.
    m_isReady = false;
    m_isClosing = false;
    for (const char* const sound : sounds)
        getApp()->getAudioService()->playEffect(sound);
    if (m_animations)
    {
        // The delegate must be set before the sequence runs, for its end is what calls afterShow.
        m_animations->setDelegate(this);
        m_animations->runAnimationsForSequenceNamed(getSequence("open").c_str());
    }
    constexpr float delay = 0.1f;
    scheduleOnce({this, &LevelupLayer::registerForTouches}, delay);
    getApp()->getEventCenter()->sigLayerShown(this, true);
    // Entering the shop calls close() directly, without the closing animation.
    getApp()->getEventCenter()->sigShopEntered.connect(this, &LevelupLayer::close);
    GameScene::sharedInstance()->closeLayer("CTaskCompleteLayer");
}

void LevelupLayer::registerForTouches(float)
{
    startTouches(this, true);
}

void LevelupLayer::onExit()
{
    getApp()->getEventCenter()->sigShopEntered.disconnect(this);
    // Stops the animations from calling back into a layer that has left the stage.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    stopTouches(this);
    unloadTextureSheet("levelupbonus");
    unloadTexture("panel_black6");
    getApp()->getEventCenter()->sigLayerShown(this, false);
    CBaseLayer::onExit();
}

void LevelupLayer::afterShow()
{
    CBaseLayer::afterShow();
    m_isReady = true;
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed(getSequence("idle").c_str());
}

void LevelupLayer::completedAnimationSequenceNamed(const char* name)
{
    // Names are compared in the form that was played. The idle sequence loops because its end
    // starts it again, and m_isClosing keeps that restart from cutting into the closing one.
    if (name == getSequence("open"))
        afterShow();
    else if (name == getSequence("close"))
        close();
    else if (name == getSequence("idle") && !m_isClosing)
    {
        m_animations->runAnimationsForSequenceNamed(name);
        twinkle();
    }
}

// Closing

bool LevelupLayer::canRespondToBackBtnNow()
{
    return m_isReady;
}

bool LevelupLayer::respondToBackBtn()
{
    if (m_isReady)
        menuCallback(nullptr);
    else
        showCantRespondTips();
    // The key counts as handled even when the panel is not ready, in which case the player gets a
    // hint instead.
    return true;
}

bool LevelupLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Any movement between this and the end of the touch means it was not a tap.
    m_isTouchMoved = false;
    return true;
}

void LevelupLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isTouchMoved = true;
}

void LevelupLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    if (!m_isTouchMoved && player().getLevel() <= lastLevelClosedByAnyTap)
        menuCallback(nullptr);
}

void LevelupLayer::menuCallback(engine::Object*)
{
    // Guards against taps during the opening and against a second tap, which would restart the
    // closing animation.
    if (!m_isReady || m_isClosing)
        return;
    m_isClosing = true;
    playClick();
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed(getSequence("close").c_str());
    else
        close();
}

void LevelupLayer::close()
{
    // The closing animation, the shop signal and menuCallback can all lead here, but the hand-over
    // below must happen once.
    if (m_isClosed)
        return;
    m_isClosed = true;
    // Popping the queue may drop the last other reference to this layer, and m_gift is still read
    // after that.
    const engine::Ref<LevelupLayer> alive(this);
    GameScene* const scene = GameScene::sharedInstance();
    if (const Node* const icon = getOfForm("rcIcon"))
        QMAnimation::flyRewards("+1 RC", scene->convertToNodeSpace(icon->convertToWorldSpaceAR({})), scene);
    CNodeQueueManager* const queue = controllers()->getNodeQueueManager();
    queue->popNodeFromQueue(true);

    CLevelupGiftLayer* const gift = m_gift.get();
    // Without a gift no further panel is queued from here, so the follow-up steps run at once.
    if (!gift)
        return CLevelupHelper::proceedPostLevelup();
    constexpr int soon = 10;
    // The gift goes through the same queue, after this panel has been popped from it; guide mode
    // only changes how it is queued.
    if (CGuideService::instance()->isInGuideMode())
        queue->pushNodeToQueue(gift, 15, 0, false, true);
    else
        queue->pushNodeToQueue(gift, BIGGER_ZORDER, soon, true, true);
}
