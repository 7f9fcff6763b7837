/*
 * Shows the seeds that a new level unlocks and gives the player some of the crop that each one
 * yields. init gathers the seeds, builds a page for each seed and pages of four crops, and then
 * hands the crops over at once, so the claim button merely plays their flight. Animations drive
 * the rest: the end of "open" makes the panel ready for input, "idle" repeats, and the end of
 * "close" takes the panel off the queue and carries on with what follows a level-up. A few flags
 * keep presses, flights and closing from cutting across each other.
 */
#include "Game/Progress/Levels/CLevelupGiftLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Island/CSecondFarmContext.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CLimitedShopItemContext.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Progress/Levels/CLevelupHelper.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/NodeClone.h"

#include <algorithm>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
enum Tag
{
    Content = 1, ///< of the root; the others are children of it
    SeedArea = 1,
    SeedModel = 2,
    MenuTag = 3,
    TipArea = 4,
    CropArea = 5,
    CropModel = 6,
    NpcArea = 7
};
enum Button
{
    Close = 1,
    ClaimAll = 2,
    PreviousSeed = 3,
    NextSeed = 4,
    PreviousCrops = 5,
    NextCrops = 6
};
constexpr int cropsOnPage = 4;
constexpr engine::Color3B brown{153, 51, 0};
constexpr engine::Color3B white{255, 255, 255};

CFontManager::fontConfig getFont(const engine::Color3B& color)
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    font.color = color;
    return font;
}

void addIcon(Node* holder, int itemId)
{
    if (!holder)
        return;
    const Size& room = holder->getContentSize();
    // The icon gets 90 percent of the room each way, so a holder 100 wide gives it 90.
    IconNode* const icon = IconNode::create({0.9f * room.width, 0.9f * room.height});
    icon->setIcon(IconType_Item, itemId);
    icon->setPosition(middleOf(*holder));
    holder->addChild(icon);
}

/// A page or cell that shows a copy of the template in its middle.
Node* addCopy(CPageScrollView& view, Node& model, const Size& size, const Point& place)
{
    Node* const cell = Node::create();
    cell->setContentSize(size);
    cell->setPosition(place);
    Node* const copy = NodeClone::cloneNodes(&model);
    // Anchor and position are set anew so that the copy is centred wherever the template stood in
    // the layout. It also has to be made visible, because addPages has hidden the template it was
    // cloned from.
    copy->setAnchorPoint({0.5f, 0.5f});
    copy->setPosition(middleOf(*cell));
    copy->setVisible(true);
    cell->addChild(copy);
    view.addChild(cell);
    // Callers get the copy rather than the cell, since they look up the template's parts by tag
    // among its direct children.
    return copy;
}

/// Seeds of the second farm wait until the player has got that far there.
bool isWithinReach(const StoreData& seed)
{
    // The mask is compared as a whole, so a seed with any other value passes at once. One with
    // exactly this value needs both enough develop points and an unlocked second farm.
    return seed.getSceneMask() != SceneTypeSecondFarm ||
           (GlobalData::instance()->getPlayerData()->getDevelopPoints() >= seed.getUnlockDevelopPoints() &&
            controllers()->getSecondFarmController()->getContext()->isUnlocked());
}
}

CLevelupGiftLayer* CLevelupGiftLayer::create(int level)
{
    return engine::make<CLevelupGiftLayer>(level);
}

bool CLevelupGiftLayer::init(int level)
{
    // Comes first so that a level with no suitable seeds fails before any sheet or layout is
    // loaded.
    gatherSeeds(level);
    if (m_seeds.empty() || !Layer::init())
        return false;
    loadTextureSheet("allpanel.plist");
    loadTextureSheet("order.plist");
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayoutFromCache("Levelup_gift.ccbi", this, &animations, true);
    m_content = root ? root->childByTag(Content) : nullptr;
    if (!m_content)
        return false;
    m_animations = animations;
    const Size& window = engine::Director::instance()->getWindowSize();
    root->setPosition(0.5f * window.width, 0.5f * window.height);
    addChild(root);
    setPanel(root);
    // The order matters from here on: the pages take their flip buttons from m_menu, and claim
    // gives out the list that addCropPages fills.
    setupMenu();
    const Node* const room = m_content->childByTag(NpcArea);
    if (Node* const dad = room ? FX::createDad1() : nullptr)
    {
        const Point place(0.85f * room->getContentSize().width, 0.7f * room->getContentSize().height);
        // The place is measured inside the area, but the figure becomes a child of root, so the
        // point is converted by way of world space. In an area of 200 by 100 it is (170, 70)
        // before the conversion.
        dad->setPosition(root->convertToNodeSpace(room->convertToWorldSpace(place)));
        root->addChild(dad);
    }
    addSeedPages();
    addCropPages();
    addCaption(m_content->childByTag(TipArea), Zentik::localized("level_crop_reward_tip"), getFont(white));
    claim();
    return true;
}

void CLevelupGiftLayer::gatherSeeds(int level)
{
    CShopController* const shop = controllers()->getShopController();
    // An empty map is taken as not counted yet, so the first use fills it.
    if (shop->getLevel2UnlockItemMap().empty())
        shop->countUnlockedShopData();
    const auto& byLevel = shop->getLevel2UnlockItemMap();
    const auto found = byLevel.find(level);
    if (found == byLevel.end())
        return;
    for (StoreData* const item : found->second)
        if (item->getType() == "seeds" && std::string_view(item->getStringValue("s_scene")) != "resort" &&
            !isLimitedItem(item->getId()) && isWithinReach(*item))
            m_seeds.push_back(item);
}

bool CLevelupGiftLayer::isLimitedItem(int id)
{
    const std::vector<int>& limited = controllers()->getShopController()->getLimitedShopItemContext()->getLimitedList();
    return std::find(limited.begin(), limited.end(), id) != limited.end();
}

// The id of the first product that the seed lists, or 0 when there is no seed, no product, or an
// entry that isn't a string.
int CLevelupGiftLayer::getProductId(StoreData* seed)
{
    const engine::Array* const products = seed ? seed->get_all_products() : nullptr;
    const auto* const first =
        products && products->count() > 0 ? dynamic_cast<engine::String*>(products->objectAtIndex(0)) : nullptr;
    return first ? std::atoi(first->c_str()) : 0;
}

// A single number from the script, which addCropPages uses for each crop alike.
int CLevelupGiftLayer::getLevelupRewardCount()
{
    return CLuaHelper::askInt("newbie_buff/controller.lua", "BuffController_getCropRewardCount");
}

// What it shows

void CLevelupGiftLayer::setupMenu()
{
    constexpr int fontSize = 13;
    m_menu = dynamic_cast<engine::Menu*>(m_content->childByTag(MenuTag));
    if (!m_menu)
        return;
    for (engine::Object* const object : *m_menu->getChildren())
    {
        auto* const button = dynamic_cast<MenuItemSprite*>(object);
        if (!button)
            continue;
        // The buttons share one handler that tells them apart by tag.
        button->setTarget({this, &CLevelupGiftLayer::menuCallback});
        if (button->getTag() != ClaimAll)
        {
            menuItemSelected(button);
            continue;
        }
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
        menuItemAddFontAndSelected("get_multi_reward", font.fontFile, font.size, button, true, true);
    }
}

// Puts an empty scroll view into the area and turns the template into a mere source for copies,
// hidden and out of the animations. Null when the area or the template is absent; the caller then
// adds no pages. seedsAtRest is how many seeds fit without scrolling.
CPageScrollView* CLevelupGiftLayer::addPages(int areaTag, Node* model, int pages, int seedsAtRest)
{
    Node* const area = m_content->childByTag(areaTag);
    if (!area || !model)
        return nullptr;
    model->setVisible(false);
    m_animations->removeNodeFromSequence(model);
    const Size& size = area->getContentSize();
    CPageScrollView* const view = CPageScrollView::create();
    view->setDirection(engine::ScrollDirection::Horizontal);
    view->setViewSize(size);
    view->setPageWidth(size.width);
    view->setContentSize({size.width * static_cast<float>(pages), size.height});
    view->setPageNum(pages);
    // With 3 seeds the seed view, which shows 1 at a time, can be moved, while the crop view,
    // which shows 4, stays still.
    view->enableMove(static_cast<int>(m_seeds.size()) > seedsAtRest);
    area->addChild(view);
    return view;
}

void CLevelupGiftLayer::addSeedPages()
{
    Node* const model = m_content->childByTag(SeedModel);
    CPageScrollView* const view = addPages(SeedArea, model, static_cast<int>(m_seeds.size()), 1);
    if (!view)
        return;
    // Looked up inside a page's copy, so these may repeat the numbers of Tag.
    enum Part
    {
        Icon = 1,
        Name = 2,
        Description = 3
    };
    const Size size = view->getViewSize();
    float x = 0;
    for (StoreData* const seed : m_seeds)
    {
        const Node* const page = addCopy(*view, *model, size, {x, 0});
        addCaption(page->childByTag(Name), seed->getName(), getFont(brown));
        addIcon(page->childByTag(Icon), seed->getId());
        addCaption(page->childByTag(Description), seed->getOgDesc(), getFont(brown));
        x += size.width;
    }
    view->setCurrPage(0, false);
    if (m_menu)
        view->setFlipPageBtn(dynamic_cast<MenuItemSprite*>(m_menu->childByTag(PreviousSeed)),
                             dynamic_cast<MenuItemSprite*>(m_menu->childByTag(NextSeed)));
}

void CLevelupGiftLayer::addCropPages()
{
    const int count = static_cast<int>(m_seeds.size());
    Node* const model = m_content->childByTag(CropModel);
    // Rounds up to whole pages: 5 crops give (5 + 3) / 4 = 2, while 4 crops give 7 / 4 = 1.
    CPageScrollView* const view = addPages(CropArea, model, (count + cropsOnPage - 1) / cropsOnPage, cropsOnPage);
    if (!view)
        return;
    enum Part
    {
        Icon = 1,
        Count = 2
    };
    m_cropPages = view;
    const Size size = model->getContentSize();
    // The crops on an unfilled last page. It is 0 when that page is full; then no cell counts as
    // centred below and the margin goes unused.
    const int onLastPage = count % cropsOnPage;
    // Half of the width that the leftover cells don't take. With a view 400 wide, cells 100 wide
    // and 5 crops, one is left over and the margin is 150, so the fifth cell stands at 400 + 150 =
    // 550, in the middle of the second page. Cells and pages line up only while four cells are
    // together as wide as the view.
    const float margin = 0.5f * (view->getViewSize().width - size.width * static_cast<float>(onLastPage));
    const int given = getLevelupRewardCount();
    for (int i = 0; i < count; ++i)
    {
        const bool isCentred = i >= count - onLastPage;
        const Node* const cell =
            addCopy(*view, *model, size, {static_cast<float>(i) * size.width + (isCentred ? margin : 0), 0});
        addCaption(cell->childByTag(Count), " x" + std::to_string(given), getFont(white),
                   engine::HorizontalAlignment::Left);
        const int crop = getProductId(m_seeds[static_cast<size_t>(i)]);
        Node* const holder = cell->childByTag(Icon);
        addIcon(holder, crop);
        // This replaces the Icon tag, so it has to follow the lookup above.
        if (holder)
            holder->setTag(crop);
        // Recorded even without a holder: the player still gets the crop, just with no flight.
        m_rewards.push_back({crop, given, holder});
    }
    view->setCurrPage(0, false);
    if (m_menu)
        view->setFlipPageBtn(dynamic_cast<MenuItemSprite*>(m_menu->childByTag(PreviousCrops)),
                             dynamic_cast<MenuItemSprite*>(m_menu->childByTag(NextCrops)));
}

/// The player has them from now on, whatever is pressed.
void CLevelupGiftLayer::claim()
{
    engine::Array* const crops = engine::Array::create();
    for (const Reward& reward : m_rewards)
    {
        // A count of 0 or less gives no gift, but the crop is still listed in the saved action.
        if (reward.count > 0)
            CGiftService::instance()->addGift(reward.crop, reward.count, false, "levelup_reward");
        crops->addObject(engine::String::create(std::to_string(reward.crop)));
    }
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(crops, "itemArr");
    saveFarmAction("levelUpCrops", parameters);
}

// On and off the stage

void CLevelupGiftLayer::onEnter()
{
    constexpr float delay = 0.1f;
    CBaseLayer::onEnter();
    m_isReady = false;
    m_isClosing = false;
    if (m_animations)
    {
        // The delegate has to be in place before "open" runs, because the report of its end is
        // what makes the panel ready.
        m_animations->setDelegate(this);
        m_animations->runAnimationsForSequenceNamed("open");
    }
    scheduleOnce({this, &CLevelupGiftLayer::registerForTouches}, delay);
}

void CLevelupGiftLayer::registerForTouches(float)
{
    startTouches(this, true);
}

void CLevelupGiftLayer::onExit()
{
    // An animation that ends after this must not call back into a panel that has left the stage.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    stopTouches(this);
    CBaseLayer::onExit();
}

void CLevelupGiftLayer::afterShow()
{
    CBaseLayer::afterShow();
    m_isReady = true;
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("idle");
}

// Moves the panel from one stage to the next; names are matched by their beginning. An "idle" that
// ends while the panel is closing isn't started again, since it would cut into the "close"
// sequence.
void CLevelupGiftLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence.starts_with("open"))
        afterShow();
    else if (sequence.starts_with("close"))
        close();
    else if (sequence.starts_with("idle") && !m_isClosing)
        m_animations->runAnimationsForSequenceNamed("idle");
}

bool CLevelupGiftLayer::canRespondToBackBtnNow()
{
    return m_isReady;
}

bool CLevelupGiftLayer::respondToBackBtn()
{
    // Once the panel is ready, back works like the close button; before that it brings up a hint.
    // Either way the key counts as handled.
    if (m_isReady)
        menuCallback(nullptr);
    else
        showCantRespondTips();
    return true;
}

void CLevelupGiftLayer::menuCallback(engine::Object* sender)
{
    constexpr float secondsBetween = 0.1f;
    if (!m_isReady || m_isClosing)
        return;
    // No sender stands for Close: the back key and the end of playNext both call it that way.
    const int tag = sender ? static_cast<Node*>(sender)->getTag() : Close;
    if (tag == ClaimAll && !m_isClaiming)
    {
        m_isClaiming = true;
        // The timer is set before the first step because, with nothing to play, playNext ends at
        // once and has to be able to remove it. Otherwise the first crop goes now and the others
        // follow 0.1 seconds apart.
        schedule({this, &CLevelupGiftLayer::playNext}, secondsBetween);
        playNext(0);
    }
    else if (tag == Close)
    {
        // A close is refused during the flights; playNext closes the panel itself after the last
        // crop.
        if (m_isClaiming)
            return;
        // From here on further presses are ignored until the sequence ends and close is called.
        m_isClosing = true;
        if (m_animations)
            m_animations->runAnimationsForSequenceNamed("close");
        else
            close();
    }
    playClick();
}

/// The crops float up one after another, and then the panel closes.
void CLevelupGiftLayer::playNext(float)
{
    // The index is raised before use, so from -1 the first call plays crop 0. With 5 crops the
    // sixth call finds 5 and ends the run.
    if (++m_claimIndex >= static_cast<int>(m_rewards.size()))
    {
        // Has to be cleared before menuCallback, which would otherwise refuse to close.
        m_isClaiming = false;
        m_claimIndex = -1;
        unschedule({this, &CLevelupGiftLayer::playNext});
        return menuCallback(nullptr);
    }
    // The crop's page has to be in view before its icon's position is read below. Index 5 lies on
    // page 5 / 4 = 1. The view exists whenever there are rewards, as addCropPages sets both.
    if (const int page = m_claimIndex / cropsOnPage; page != m_cropPages->getCurrPage())
        m_cropPages->setCurrPage(page, false);
    const Reward& reward = m_rewards[static_cast<size_t>(m_claimIndex)];
    // Skips just the flight; claim has already dealt with the crop.
    if (!reward.icon || !GlobalData::instance()->getStoreData(reward.crop))
        return;
    // The text holds the count and then the id, such as "+3 120" for three of item 120. The start
    // is in world space because the flight runs in the game scene, outside this panel.
    QMAnimation::flyRewards('+' + std::to_string(reward.count) + ' ' + std::to_string(reward.crop),
                            reward.icon->convertToWorldSpace(middleOf(*reward.icon)), GameScene::sharedInstance(),
                            BIG_ZORDER);
}

void CLevelupGiftLayer::close()
{
    // Guards against a second call, which would pop another node from the queue and repeat the
    // steps after the level-up.
    if (m_isClosed)
        return;
    m_isClosed = true;
    // The panel may be destroyed by this, so nothing of it is used afterwards; the next call is
    // static.
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    CLevelupHelper::proceedPostLevelup();
}
