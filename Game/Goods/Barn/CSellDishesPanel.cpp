/*
 * Runs the pop-up in which the player picks dishes from the barns to sell. Scripts create it with
 * item ids and a limit, then add rewards, a title and callbacks. Each tap on a dish raises its
 * count in m_chosen, from which the numbers left, the total and the reward display are worked out
 * again. The sell button starts the closing animation and hands the chosen counts to the script
 * callbacks; the panel itself takes nothing out of the barns and pays nothing. It leaves the scene
 * only when the closing animation has ended.
 */
#include "Game/Goods/Barn/CSellDishesPanel.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/CDishNode.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
constexpr const char* layerName = "StoreSelectPanel"; // as the barn's bubble: there is one of both at most
constexpr int boxTag = 1;

/// Below the box.
enum BoxTag
{
    TagTitle = 1,
    TagFirstDish = 2, ///< and the next two
    TagCount = 5,
    TagMenu = 6,
    TagDishRow = 7,
    TagRewards = 8,
    TagHint = 9
};

/// In the menu.
enum ButtonTag
{
    ButtonSell = 1,
    ButtonClose = 2
};

/// Below the rewards. Each of the two has an icon and then an amount.
enum RewardTag
{
    TagBonus = 1,
    TagFirstReward = 2,
    TagBonusInfo = 6
};

CFontManager::fontConfig getFont()
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = {137, 34, 17};
    return font;
}

// A label whose holder was missing in the layout is null and is skipped, so callers needn't check.
void fitIntoParent(Label* label, const std::string& text)
{
    if (label)
        setFittedText(label, text, getFont(), label->getParent()->getContentSize().width);
}

// Both the numbers shown and the cap in choose come from here, so the player can't pick more than
// the panel displays.
int countInBarns(int itemId)
{
    return controllers()->getLabBarnController()->getItemCountInAllBarn(itemId);
}

void squash(Node* node)
{
    constexpr float step = 0.1f;
    // Ends a squash still under way, so quick taps don't pile up. The targets are absolute scales,
    // and the last one is 1, so the icon gets back to its true size after 0.4 seconds however
    // often it is tapped.
    node->stopAllActions();
    node->runAction(engine::Sequence::create(
        {engine::ScaleTo::create(step, 1.17f, 0.83f), engine::ScaleTo::create(step, 0.89f, 1.12f),
         engine::ScaleTo::create(step, 1.04f, 0.92f), engine::ScaleTo::create(step, 1, 1)}));
}
}

CSellDishesPanel* CSellDishesPanel::create(engine::Array* itemIds, int limit)
{
    CSellDishesPanel* const panel = itemIds ? engine::make<CSellDishesPanel>() : nullptr;
    if (!panel)
        return nullptr;
    panel->m_limit = limit;
    // The limit has to be set before this, as the total is written as "0/limit" and takes the
    // place of the plain "0" from init.
    panel->setSellNum(0);
    panel->setupDishes(itemIds);
    return panel;
}

CSellDishesPanel::CSellDishesPanel() = default;

CSellDishesPanel::~CSellDishesPanel() = default;

bool CSellDishesPanel::init()
{
    for (const char* const sheet : {"order.plist", "allbutton.plist"})
        getApp()->getTextureManager()->loadTextureSheet(sheet);
    if (!Layer::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    Node* const panel = getApp()->getLayoutManager()->loadCCBILayout("CoffeeHouse_3.ccbi", this, &animations, true);
    Node* const box = panel && animations ? panel->childByTag(boxTag) : nullptr;
    Node* const menu = box ? box->childByTag(TagMenu) : nullptr;
    // Box and menu are the least the panel needs; the pointer is null too if the layout or its
    // animations failed to load. Other parts may be absent and are checked where they are used.
    if (!menu)
        return false;
    panel->setPosition(0, 0);
    addChild(panel);
    m_animationManager = animations;
    m_box = box;
    if (auto* const close = dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(ButtonClose)))
        menuItemSelected(close);
    if (auto* const sell = dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(ButtonSell)))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("sell_button", font.fontFile, font.size, sell, true, false);
    }
    // Needs m_box, which is set above.
    addCaptions();
    return true;
}

void CSellDishesPanel::addCaptions()
{
    const CFontManager::fontConfig font = getFont();
    m_countLabel = addCaption(m_box->childByTag(TagCount), "0", font);
    m_hint = m_box->childByTag(TagHint);
    addCaption(m_hint, Zentik::localized("choose_dish_to_sell"), font);
    m_rewardPanel = m_box->childByTag(TagRewards);
    // A layout without rewards is allowed; the reward methods then find null nodes and do nothing.
    if (!m_rewardPanel)
        return;
    m_rewardPanel->setVisible(false);
    addCaption(m_rewardPanel->childByTag(TagBonus), Zentik::localized("sell_stove_bonus"), font);
    // The tag runs on through both places: the first gets icon 2 and amount 3, the second icon 4
    // and amount 5. A new tag in between would shift them.
    int tag = TagFirstReward;
    for (RewardPlace& place : m_rewardPlaces)
    {
        place.icon = m_rewardPanel->childByTag(tag++);
        place.amount = addCaption(m_rewardPanel->childByTag(tag++), "0", font);
    }
    setRewardVisible(0, false);
    setRewardVisible(1, false);
}

void CSellDishesPanel::setupDishes(engine::Array* itemIds)
{
    int tag = TagFirstDish;
    for (engine::Object* const entry : *itemIds)
    {
        const auto* const id = dynamic_cast<engine::Integer*>(entry);
        // Tags 2 to 4 are dish slots, and from TagCount on there is none, so a fourth id and those
        // after it are ignored.
        Node* const slot = tag < TagCount ? m_box->childByTag(tag) : nullptr;
        ++tag;
        if (!id || !slot)
            continue;
        const auto dish = engine::Ref<CDishNode>::adopt(new CDishNode(id->getValue()));
        // Binding comes before the number, because it creates the label that setDishNum writes to.
        dish->bindLayer(slot);
        dish->setDishNum(countInBarns(dish->getItemId()));
        m_dishes.push_back(dish);
    }
    layOutDishes();
}

/// One dish stands in the middle of the row, and two beside it. The layout has the places of three.
void CSellDishesPanel::layOutDishes()
{
    Node* const slots[] = {m_box->childByTag(TagFirstDish), m_box->childByTag(TagFirstDish + 1),
                           m_box->childByTag(TagFirstDish + 2)};
    const Node* const row = m_box->childByTag(TagDishRow);
    const size_t count = m_dishes.size();
    // Three dishes keep the places the layout gives them; only one or two have to be moved.
    if (!row || count >= std::size(slots))
        return;
    // With two dishes and slots 100 wide, the first goes 75 to the left of the row's position and
    // the second 75 to the right. A single dish has no shift and stands right on it.
    const float aside = count == 2 ? 0.75f : 0;
    for (size_t i = 0; i < std::size(slots); ++i)
    {
        if (!slots[i])
            continue;
        slots[i]->setVisible(i < count);
        const float shift = aside * slots[i]->getContentSize().width;
        slots[i]->setPositionX(row->getPositionX() + (i == 0 ? -shift : shift));
    }
}

// Coming and going

void CSellDishesPanel::onEnter()
{
    Layer::onEnter();
    addToInspector();
    startTouches(this, true);
    // The delegate is set before "open" starts, since the end of that sequence has to be heard to
    // go on to "idle".
    m_animationManager->setDelegate(this);
    m_animationManager->runAnimationsForSequenceNamed("open");
    // Dishes aren't children in the scene, so the panel has to tell them that it is shown. They
    // start loading their icons then.
    for (CDishNode* const dish : m_dishes)
        dish->onEnter();
}

void CSellDishesPanel::onExit()
{
    // Disconnects the dishes from the download signal, which would otherwise still reach them
    // after the panel has left.
    for (CDishNode* const dish : m_dishes)
        dish->onExit();
    // From here on a sequence that ends no longer calls back into the panel.
    m_animationManager->setDelegate(nullptr);
    stopTouches(this);
    removeFromInspector();
    Layer::onExit();
}

void CSellDishesPanel::completedAnimationSequenceNamed(const char* name)
{
    // A sequence without a name is treated as an empty text and matches neither case.
    const std::string_view sequence = name ? name : "";
    if (sequence == "close")
        close();
    else if (sequence == "open")
        m_animationManager->runAnimationsForSequenceNamed("idle");
}

void CSellDishesPanel::closeThis()
{
    // Several ways lead here: the back button, a tap outside and a sale. Only the first one starts
    // the animation.
    if (m_isClosing)
        return;
    m_isClosing = true;
    // The end of this sequence calls close(), which does the real removal.
    m_animationManager->runAnimationsForSequenceNamed("close");
}

void CSellDishesPanel::close()
{
    GameScene* const farm = GameScene::sharedInstance();
    // Gives the shared name free again, but only if a layer is registered under it.
    if (farm->hasLayer(layerName))
        farm->unregisterLayer(layerName);
    removeFromParent();
}

bool CSellDishesPanel::respondToBackBtn()
{
    closeThis();
    return true;
}

// What the scripts fill in

void CSellDishesPanel::setScriptCallback(int handler)
{
    // Adds a function and doesn't replace the earlier ones; all of them are called on a sale.
    m_scriptCallbacks.emplace_back(handler);
}

// The index is the dish's place in the row, counted from 0, and the first dish takes no reward.
// With three dishes only 1 and 2 are accepted. The dishes must exist already, which is so once
// create has returned. Several calls for the same dish add up to a list.
void CSellDishesPanel::addReward(int dish, int amount, const char* kind)
{
    if (dish > 0 && dish < static_cast<int>(m_dishes.size()))
        m_rewards[dish].push_back({kind ? kind : "", amount});
}

void CSellDishesPanel::setTitle(const char* title)
{
    Node* const holder = m_box->childByTag(TagTitle);
    if (!holder || !title)
        return;
    // Removes the former title, so a second call doesn't write over the first. A null title leaves
    // the old one in place.
    holder->removeAllChildren();
    addCaption(holder, title, CFontManager::shareFontManager()->getDialogTitleFont());
}

void CSellDishesPanel::setShowLeftArrow(bool left)
{
    // The anchor decides to which side the box spreads from its position: 0 puts its left edge
    // there, 1 its right edge. The height of the anchor stays as the layout has it.
    m_box->setAnchorPoint({left ? 0.0f : 1.0f, m_box->getAnchorPoint().y});
    m_showLeftArrow = left;
}

void CSellDishesPanel::setPosition(const Point& point)
{
    Layer::setPosition(point);
}

// Choosing

int CSellDishesPanel::countChosen() const
{
    // Sums over all dishes, as the limit holds for the sale as a whole: 2 of one and 1 of another
    // make 3.
    int sum = 0;
    for (const auto& [itemId, count] : m_chosen)
        sum += count;
    return sum;
}

bool CSellDishesPanel::hasDishChoosed() const
{
    // An entry alone doesn't mean a choice, because looking up a dish in m_chosen creates it with
    // 0.
    return std::any_of(m_chosen.begin(), m_chosen.end(),
                       [](const auto& chosen) { return chosen.first > 0 && chosen.second > 0; });
}

void CSellDishesPanel::choose(const Point& place)
{
    // Only the icon's area counts, not the whole slot.
    const auto dish =
        std::find_if(m_dishes.begin(), m_dishes.end(), [&](CDishNode* node) { return node->isTouchInside(place); });
    if (dish == m_dishes.end())
        return;
    const int itemId = (*dish)->getItemId();
    int& chosen = m_chosen[itemId];
    // Two caps apply: the limit for all dishes together and the stock for this one. With a limit
    // of 5, 4 chosen so far and 2 of 3 of this dish taken, one more is accepted; the next tap
    // fails on both.
    if (countChosen() < m_limit && chosen < countInBarns(itemId))
    {
        ++chosen;
        // Follows the increase, since both updates read m_chosen.
        updateDishNums();
        updateDishReward();
    }
    // The icon moves even if nothing was added, so that every tap on a dish gets an answer.
    squash((*dish)->getIconHolder());
}

void CSellDishesPanel::updateDishNums()
{
    // Shows what would be left: 7 in the barns with 2 chosen gives 5. The lookup also leaves an
    // entry with 0 for each dish that wasn't chosen.
    for (CDishNode* const dish : m_dishes)
        dish->setDishNum(countInBarns(dish->getItemId()) - m_chosen[dish->getItemId()]);
    setSellNum(countChosen());
}

void CSellDishesPanel::setSellNum(int count)
{
    fitIntoParent(m_countLabel, std::to_string(count) + "/" + std::to_string(m_limit));
}

/// Shows what the last chosen dish of the row brings.
void CSellDishesPanel::updateDishReward()
{
    // Searches from the right and stops at 0 without testing it. If the first two of three dishes
    // are chosen, last becomes 1; if only the first is, it becomes 0 and the hint stays. Without
    // dishes it starts at -1, which the signed type allows, and shows no reward either.
    int last = static_cast<int>(m_dishes.size()) - 1;
    while (last > 0 && m_chosen[m_dishes[static_cast<size_t>(last)]->getItemId()] < 1)
        --last;
    const bool hasReward = last > 0;
    if (m_hint)
        m_hint->setVisible(!hasReward);
    if (!m_rewardPanel)
        return;
    m_rewardPanel->setVisible(hasReward);
    if (!hasReward)
        return;
    const std::vector<DishReward>& rewards = m_rewards[last];
    const auto count = static_cast<unsigned>(rewards.size());
    for (unsigned i = 0; i < std::size(m_rewardPlaces); ++i)
    {
        // One or two rewards fill the places in order. With more than two, both places stay hidden
        // instead of showing a part of the list.
        const bool isShown = i < count && count <= std::size(m_rewardPlaces);
        setRewardVisible(i, isShown);
        if (!isShown)
            continue;
        setRewardNum(i, rewards[i].amount);
        setIcon(i, IconNodeUtil::createIconSprite(rewards[i].kind.c_str()));
    }
}

void CSellDishesPanel::setRewardNum(unsigned index, int amount)
{
    if (index < std::size(m_rewardPlaces))
        fitIntoParent(m_rewardPlaces[index].amount, "+" + std::to_string(amount));
}

void CSellDishesPanel::setIcon(unsigned index, engine::Sprite* icon)
{
    Node* const holder = index < std::size(m_rewardPlaces) ? m_rewardPlaces[index].icon.get() : nullptr;
    if (!holder)
        return;
    // The old icon goes first, so a kind without a picture leaves the place empty and not with the
    // wrong icon.
    holder->removeAllChildren();
    if (!icon)
        return;
    const Size& room = holder->getContentSize();
    const Size& size = icon->getContentSize();
    // The larger ratio makes the icon cover its holder: 120 by 80 in 60 by 60 gives 0.5 and 0.75,
    // so it is drawn at 90 by 60 and reaches over the sides.
    icon->setScale(std::max(room.width / size.width, room.height / size.height));
    icon->setPosition(room.width / 2, room.height / 2);
    holder->addChild(icon);
}

void CSellDishesPanel::setRewardVisible(unsigned index, bool visible)
{
    if (index >= std::size(m_rewardPlaces))
        return;
    // Icon and amount are checked apart, as the layout may have just one of them.
    if (m_rewardPlaces[index].icon)
        m_rewardPlaces[index].icon->setVisible(visible);
    if (m_rewardPlaces[index].amount)
        m_rewardPlaces[index].amount->setVisible(visible);
}

bool CSellDishesPanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    m_hasMoved = false; // the phone may have taken the last touch away
    // Takes every touch, wherever it starts, because a tap outside the box has to arrive in
    // ccTouchEnded to close the panel.
    return true;
}

void CSellDishesPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_hasMoved = true;
}

void CSellDishesPanel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Reads the mark and clears it in one step, so that it can't carry over into the next touch.
    const bool hasMoved = std::exchange(m_hasMoved, false);
    if (containsTouchLocation(touch, m_box))
    {
        // Inside the box a touch counts even if the finger moved; only closing from outside asks
        // for a still one.
        choose(touch->getLocation());
        // Asked after choose, which may just have shown or hidden the rewards. While they are
        // hidden, their info button has to stay dead.
        if (m_rewardPanel && m_rewardPanel->isVisible() &&
            containsTouchLocation(touch, m_rewardPanel->childByTag(TagBonusInfo)))
            showBonusTip(touch);
    }
    else if (!hasMoved)
        closeThis();
}

void CSellDishesPanel::showBonusTip(engine::Touch* touch)
{
    constexpr double seconds = 5;
    const Point place = touch->getLocation();
    // The script gets the nodes together with the name of their type, then the place of the touch,
    // where the tip belongs.
    CLuaHelper::executeGlobalFunction("common/ui.lua", "showTapTipsWithNodeArray",
                                      {{createTipNodes(), "Array"}, place.x, place.y, 3, seconds});
}

engine::Array* CSellDishesPanel::createTipNodes()
{
    constexpr float room = 1.1f;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const char* const text = Zentik::localized("sell_stove_bonus_tips");
    const Size window = engine::Director::instance()->getWindowSize();
    // Measures the text within half the window's width and 0.4 of its height. The label is then
    // made a tenth larger, so a text of 200 by 50 gets a box of 220 by 55 and isn't cut off at the
    // edge.
    const Size size = getApp()->getUIContext()->getActualContentSize(text, font.fontFile, font.size,
                                                                     {window.width * 0.5f, window.height * 0.4f});
    Label* const label =
        Label::create(text, font.fontFile, static_cast<float>(font.size), {size.width * room, size.height * room},
                      engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    label->setColor(font.color);
    engine::Array* const nodes = engine::Array::create();
    nodes->addObject(label);
    return nodes;
}

// Selling

engine::MenuHandler CSellDishesPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // Only the sell button is bound by name; other items of the layout get an empty handler from
    // here.
    return std::string_view(name) == "onButtonSell" ? engine::MenuHandler{this, &CSellDishesPanel::onButtonSell}
                                                    : engine::MenuHandler{};
}

void CSellDishesPanel::onButtonSell(engine::Object*)
{
    // Ignores a second press while the panel closes, which would otherwise report the same sale
    // twice.
    if (m_isClosing)
        return;
    if (!hasDishChoosed())
    {
        QMAlertWindow::Show(0, Zentik::localized("choose_dish_to_sell"), nullptr, Zentik::localized("OK"));
        return;
    }
    // The script functions may remove the panel, while its members are still being read here.
    const engine::Ref<CSellDishesPanel> self(this);
    // Comes before the callbacks, so that the panel already counts as closing while they run.
    closeThis();
    engine::Dictionary* const counts = engine::Dictionary::create();
    // The dictionary maps item id to count. Dishes that were left out are in it with 0, as
    // updateDishNums made entries for them: two of 101 and none of 102 give 101: 2 and 102: 0.
    for (const auto& [itemId, count] : m_chosen)
        counts->setObject(engine::Integer::create(count), itemId);
    executeScriptCallback(counts);
}

void CSellDishesPanel::executeScriptCallback(engine::Dictionary* counts)
{
    // With scripting off nobody hears of the choice, and the panel just closes.
    if (!getApp()->getLuaService()->getEnabled())
        return;
    const size_t known = m_scriptCallbacks.size(); // a function may add another one
    // Calls in the order in which the functions were added; one that is added during the loop
    // isn't called in this round.
    for (size_t i = 0; i < known; ++i)
        m_scriptCallbacks[i].call(counts, "Dictionary");
}

// Registers the class for scripts while static objects are set up. A script calls create first and
// the methods on its result. The overload helper picks setPosition by its parameter type, as a
// name with several versions gives no single address.
static const auto binding = engine::ScriptClass<CSellDishesPanel, engine::Layer>("Game", "CSellDishesPanel")
                                .function("create", &CSellDishesPanel::create)
                                .method("setPosition", engine::overload<const Point&>(&CSellDishesPanel::setPosition))
                                .method("setScriptCallback", &CSellDishesPanel::setScriptCallback)
                                .method("isShowLeftArrow", &CSellDishesPanel::isShowLeftArrow)
                                .method("setShowLeftArrow", &CSellDishesPanel::setShowLeftArrow)
                                .method("setTitle", &CSellDishesPanel::setTitle)
                                .method("addReward", &CSellDishesPanel::addReward);
