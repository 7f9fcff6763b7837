/*
 * Runs the cooking screen for one cookbook: it loads a layout, puts labels, captions and icons
 * into its holders and keeps them in step with power, coins, stock and favourites. init() creates
 * the labels that the update methods later rewrite, so building has to come first. onEnter()
 * connects the event signals and catches up with what changed off stage, and onExit() disconnects
 * them again. Maker panels get their view from one node that init() takes out of the layout and
 * keeps as a template. Many holders may be absent from the layout, and the code that uses those
 * tests for null.
 */
#include "Game/Houses/Kitchen/KitchenCookingLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenCookingSequenceCell.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Houses/Kitchen/KitchenLayer.h"
#include "Game/Houses/Kitchen/KitchenMakerPanel.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr engine::Color3B white = {255, 255, 255};
constexpr engine::Color3B fullPower = {255, 127, 255}; ///< in which bar and icon blink
constexpr float powerBarScale = 0.8f;                  ///< of the full bar
constexpr float powerFontSize = 10;

Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

CFontManager::fontConfig buttonFont()
{
    return CFontManager::shareFontManager()->getButtonFont(13);
}

/// The font's size or, for a text that is wider, a smaller one.
float fit(const std::string& text, float width, const char* font, float size)
{
    // The size is handed on as a whole number, so a fraction is cut off: 10.8 is tried as 10.
    return static_cast<float>(
        getApp()->getUIContext()->autofitString(text.c_str(), width, font, static_cast<int>(size)));
}

Label* addLabel(Node* parent, const std::string& text, const CFontManager::fontConfig& font, const Point& place,
                const Point& anchor = {0.5f, 0.5f})
{
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setAnchorPoint(anchor);
    label->setPosition(place);
    parent->addChild(label);
    return label;
}

/// "12:05", in minutes and seconds.
std::string getMinutesText(int seconds)
{
    const auto digit = [](int number) { return std::to_string(number); };
    // Each digit is worked out alone, which keeps the leading zeros: 725 seconds give 1, 2, 0 and
    // 5. From 100 minutes on, the first number has two digits itself, so 6000 seconds read
    // "100:00".
    return digit(seconds / 600) + digit(seconds / 60 % 10) + ":" + digit(seconds % 60 / 10) + digit(seconds % 10);
}

std::string getPowerHint(const std::string& time)
{
    return getApp()->getLocalizationManager()->getStringWithString("kitchen_power_updating_hint", time.c_str());
}

// Accepts null, so callers can pass the result of a lookup for a button or part directly.
void show(Node* node, bool shown)
{
    if (node)
        node->setVisible(shown);
}
}

KitchenCookingLayer* KitchenCookingLayer::create(KitchenLayer* window, int cookbookId)
{
    return engine::make<KitchenCookingLayer>(window, cookbookId);
}

KitchenCookingLayer::KitchenCookingLayer() = default;

KitchenCookingLayer::~KitchenCookingLayer() = default;

// Building

bool KitchenCookingLayer::init(KitchenLayer* window, int cookbookId)
{
    if (!Layer::init())
        return false;
    m_window = window;
    m_cookbookId = cookbookId;
    m_cookbook = kitchen::config().getCookbookById(cookbookId);
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("Kitchen_Cooking.ccbi", this, nullptr, true);
    if (!root)
        return false;
    addChild(root);
    m_root = root;
    m_menu = dynamic_cast<engine::Menu*>(getPart(PartMenu));
    m_makeNode = getPart(PartMakeNode);
    // Later code uses these parts, the menu and the template node without testing them, so a
    // layout that lacks one ends the set-up here. The power bar is not in the list; showPower()
    // tests for it itself.
    for (const int tag : {PartUtensil, PartProductName, PartReward, PartCountdown, PartPower, PartCoins, PartTC})
        if (!getPart(tag) || !m_menu || !m_makeNode)
        {
            engine::reportAssertion("KitchenCookingLayer", __func__, __LINE__, "a part of the layout is missing");
            return false;
        }
    m_basePlace = m_makeNode->getPosition();
    // From here on the node is not shown itself but serves as the template that createMakeNode()
    // copies. Its place was noted just before, for the panel in front.
    m_makeNode->removeFromParent();

    setup(getButton(ButtonBack), "kitchenbutton_menu.png");
    initPowerUpdatingTimeLabel();
    initPowerValueLabel();
    setup(getButton(ButtonAddPower), "kitchenbutton_0.png");
    addCurrencies();
    addUtensilLabels();
    const CFontManager::fontConfig font = buttonFont();
    for (const int tag : {ButtonLike, ButtonUnlike})
        menuItemAddFontAndSelected("", font.fontFile, font.size, getButton(tag), true, false);
    const Size& nameBox = getPart(PartProductName)->getContentSize();
    m_productName = Label::create("", font.fontFile, static_cast<float>(font.size), nameBox,
                                  engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
    m_productName->setColor(font.color);
    m_productName->setPosition(middleOf(*getPart(PartProductName)));
    getPart(PartProductName)->addChild(m_productName);
    addRewardLabels();
    setup(getButton(ButtonBarn), "panelui_barn.png");

    openStackMakerPanel();
    // The front panel is visible at once, so its content is loaded right away and not deferred.
    KitchenMakerPanel* const front = createMakerPanel(m_cookbook, false);
    front->setPosition(m_basePlace);
    m_root->addChild(front);
    m_makerPanel = front;
    // Comes last because it writes into the labels for name, utensil and reward that the steps
    // above have created.
    updateCookingInfo();
    return true;
}

MenuItemSprite* KitchenCookingLayer::getButton(int tag) const
{
    // The two buttons for buying the utensil sit in a menu of their own inside the utensil part,
    // the others in the main menu. The result is null if the menu or the button is absent or the
    // item is of another type.
    const bool isUtensilButton = tag == ButtonBuyUtensilRC || tag == ButtonBuyUtensilCoins;
    const Node* const menu = isUtensilButton ? getPart(PartUtensil)->childByTag(UtensilMenu) : m_menu.get();
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

// Makes two labels of the same font, size and box: a black one in the middle of the holder and a
// coloured one on top of it. Both start empty.
KitchenCookingLayer::ShadowedLabel KitchenCookingLayer::addShadowedLabel(Node* holder, float fontSize, const Size& box)
{
    const CFontManager::fontConfig font = buttonFont();
    const auto make = [&font, &box, fontSize](const engine::Color3B& color)
    {
        Label* const label = Label::create("", font.fontFile, fontSize, box, engine::HorizontalAlignment::Center,
                                           engine::VerticalAlignment::Center);
        setLetterColor(*label, color);
        return label;
    };
    Label* const shadow = make({0, 0, 0});
    shadow->setPosition(middleOf(*holder));
    holder->addChild(shadow);
    Label* const text = make(font.color);
    // The text is a child of its shadow, with its corner one unit from the shadow's corner both
    // ways. Moving the shadow therefore moves both.
    text->setAnchorPoint({0, 0});
    text->setPosition(1, 1);
    shadow->addChild(text);
    return {shadow, text};
}

// Both labels must carry the same string, or the shadow would no longer match the letters.
void KitchenCookingLayer::ShadowedLabel::setString(const std::string& string) const
{
    shadow->setString(string);
    text->setString(string);
}

void KitchenCookingLayer::ShadowedLabel::setVisible(bool visible) const
{
    shadow->setVisible(visible);
    text->setVisible(visible);
}

void KitchenCookingLayer::initPowerUpdatingTimeLabel()
{
    Node* const holder = getPart(PartCountdown);
    // The size is fitted once to the hint with a sample time. It then stays the same while the
    // digits run, and the text doesn't jump in size each second.
    const float size = fit(getPowerHint("00:00"), 0.9f * holder->getContentSize().width, buttonFont().fontFile,
                           graphics().adjustedFontSize(powerFontSize));
    m_countdown = addShadowedLabel(holder, size, {});
}

void KitchenCookingLayer::initPowerValueLabel()
{
    Node* const holder = getPart(PartPower);
    m_power = addShadowedLabel(holder, graphics().adjustedFontSize(powerFontSize), holder->getContentSize());
    // Sets the blinking for the power known now; onPowerUpdated() does the same again with each
    // later change.
    const bool isFull = kitchen::data().getPower() >= kitchen::config().getPowerLimit();
    for (const int tag : {PartPowerBar, PartPowerIcon})
        GameUtil::setNodeBlinkRecur(getPart(tag), isFull, fullPower);
}

void KitchenCookingLayer::addCurrencies()
{
    Node* const tradeHolder = getPart(PartTC);
    if (CInfoBar* const bar =
            CInfoBar::create(kPropertyTradeCurrency, {this, &KitchenCookingLayer::tcBarMenuCallback}, 1))
    {
        constexpr int barTag = 100;
        bar->setAnchorPoint({0.5f, 0.5f});
        bar->setPosition(0, tradeHolder->getContentSize().height / 2);
        tradeHolder->addChild(bar, 100, barTag);
    }
    Node* const coinsHolder = getPart(PartCoins);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    m_coins = addLabel(coinsHolder, "", font, middleOf(*coinsHolder));
    // The amount has to be in the label before the next step, which measures that string to choose
    // the font size.
    onCoinsChanged(GlobalData::instance()->getPlayerData()->getGold());
    m_coins->setFontSize(
        fit(m_coins->getString(), coinsHolder->getContentSize().width, font.fontFile, static_cast<float>(font.size)));
}

void KitchenCookingLayer::addUtensilLabels()
{
    // Without this holder both utensil labels stay null, and updateUtensil() leaves before it
    // would use them.
    Node* const holder = getPart(PartUtensil)->childByTag(UtensilName);
    if (!holder)
        return;
    CFontManager::fontConfig font = buttonFont();
    font.color = {137, 34, 17};
    m_needTool = addLabel(holder, Zentik::localized("kitchen_need_tool"), font, middleOf(*holder));
    font.color = {255, 0, 0};
    m_utensilName = addLabel(holder, "", font, middleOf(*holder));
    for (const int tag : {ButtonBuyUtensilRC, ButtonBuyUtensilCoins})
        menuItemAddFontAndSelected("", font.fontFile, font.size, getButton(tag), true, false);
}

void KitchenCookingLayer::addRewardLabels()
{
    Node* const box = getPart(PartReward);
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    const struct
    {
        int area;
        const char* text;
    } captions[] = {{RewardSellCaption, Zentik::localized("kitchen_sell_for")},
                    {RewardExperienceCaption, Zentik::localized("kitchen_give")}};
    // Both captions have the size of the smaller one.
    float size = graphics().adjustedFontSize(8);
    // Each pass starts from the size the last one left, so the result can only shrink. If the
    // first caption fits at 8 and the second needs 6, both get 6.
    for (const auto& [area, text] : captions)
        if (const Node* const holder = box->childByTag(area))
            size = std::min(size, fit(text, holder->getContentSize().width, font.fontFile, size));
    font.size = static_cast<int>(size);
    // Captions are anchored at their right edge and end at 90% of their holder, while the values
    // below are anchored at their left edge and start at 10% of theirs.
    for (const auto& [area, text] : captions)
        if (Node* const holder = box->childByTag(area))
            addLabel(holder, text, font, {0.9f * holder->getContentSize().width, middleOf(*holder).y}, {1, 0.5f});

    const auto addValue = [box](int area) -> Label*
    {
        Node* const holder = box->childByTag(area);
        return holder ? addLabel(holder, "", CFontManager::shareFontManager()->getSubStatNumberFont(),
                                 {0.1f * holder->getContentSize().width, middleOf(*holder).y}, {0, 0.5f})
                      : nullptr;
    };
    // Either value label is null if its area is absent; updateRewardInfo() skips it then.
    m_sellValue = addValue(RewardSellValue);
    m_experience = addValue(RewardExperience);
}

Node* KitchenCookingLayer::createMakeNode()
{
    // A node can have only one parent, so each maker panel needs a copy of its own.
    return MObjectUtils::copyCCNode(m_makeNode.get());
}

// Gives the panel its cookbook and view before loading, as the content depends on both. With
// deferLoading the panel is returned unloaded, and lazyLoadInfo() has to be called on it later.
KitchenMakerPanel* KitchenCookingLayer::createMakerPanel(const Cookbook* cookbook, bool deferLoading)
{
    KitchenMakerPanel* const panel = KitchenMakerPanel::create(this);
    panel->setCookbook(cookbook);
    panel->setView(createMakeNode());
    if (!deferLoading)
        panel->lazyLoadInfo();
    return panel;
}

engine::MenuHandler KitchenCookingLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // Compares the characters of the name, not the pointers. Only items of the layout that target
    // this layer under this name are bound; the rest get an empty handler.
    return target == this && name == std::string_view("menuCallback")
               ? engine::MenuHandler(this, &KitchenCookingLayer::menuCallback)
               : engine::MenuHandler();
}

engine::ControlHandler KitchenCookingLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// On and off the stage

void KitchenCookingLayer::onEnter()
{
    Layer::onEnter();
    CQMEventCenter* const events = getApp()->getEventCenter();
    // The signals are connected before the power update at the end, so that a change it announces
    // already reaches onPowerUpdated(). Each signal added here also needs its disconnect in
    // onExit().
    events->sigKitchenPowerUpdated.connect(this, &KitchenCookingLayer::onPowerUpdated);
    events->sigGoldChanged.connect(this, &KitchenCookingLayer::onCoinsChanged);
    events->sigObjectSold.connect(this, &KitchenCookingLayer::onObjectChanged);
    events->sigObjectHarvested.connect(this, &KitchenCookingLayer::onObjectChanged);
    events->sigItemBought.connect(this, &KitchenCookingLayer::onItemBought);
    events->sigStoreProductChanged.connect(this, &KitchenCookingLayer::onStoreProductChanged);
    events->sigTapTipsDisappeared.connect(this, &KitchenCookingLayer::restoreMaterialButtons);
    events->imageResourceDownloaded.connect(this, &KitchenCookingLayer::internetImageReady);
    // While the layer was off stage it heard no signals, so utensil and materials are checked
    // anew.
    onItemChanged0();
    startTouches(this, false);
    kitchen::controller().updatePower(true);
    kitchen::controller().startUpdatePower();
}

void KitchenCookingLayer::onExit()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    // Once disconnected, the layer gets no more calls for nodes that are off stage; onEnter()
    // connects everything again.
    events->sigKitchenPowerUpdated.disconnect(this);
    events->sigGoldChanged.disconnect(this);
    events->sigObjectSold.disconnect(this);
    events->sigObjectHarvested.disconnect(this);
    events->sigItemBought.disconnect(this);
    events->sigStoreProductChanged.disconnect(this);
    events->sigTapTipsDisappeared.disconnect(this);
    events->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    // Touches still held on leaving must not be carried over into the next time on stage.
    m_touches.clear();
    clear();
    Layer::onExit();
}

void KitchenCookingLayer::visit()
{
    const Size panel = m_window ? m_window->getPanelSize() : Size();
    // Without a window, or with a panel that has no area, the layer is drawn unclipped.
    if (panel.width <= 0 || panel.height <= 0)
        return Layer::visit();
    constexpr float rim = 8;
    const float scale = m_window->getPanelScale();
    const Size& screen = getContentSize();
    // The rim is taken off left and right but not above and below, and before the panel's scale is
    // applied. With a panel of 400 by 300, a scale of 1.5 and a rim of 8 that stays 8, the width
    // is (400 - 16) * 1.5 = 576 and the height 450.
    const float width = (panel.width - graphics().adjustedScale(2 * rim)) * scale;
    const float height = panel.height * scale;
    // The clipped area is centred on the layer: on 960 by 640, the example above starts at x 192,
    // y 95. Each push needs its pop after drawing, or the clipping would go on to whatever is
    // drawn next.
    engine::gl::pushScissor({(screen.width - width) / 2, (screen.height - height) / 2, width, height});
    Layer::visit();
    engine::gl::popScissor();
}

void KitchenCookingLayer::restoreMaterialButtons()
{
    if (m_makerPanel)
        m_makerPanel->restoreMenuItemsForMaterial();
}

void KitchenCookingLayer::enableMenu(bool enabled)
{
    m_menu->setEnabled(enabled);
    if (m_makerPanel)
        m_makerPanel->enableMenu(enabled);
}

// Only sets a flag; the menu items stay enabled, unlike with enableMenu().
void KitchenCookingLayer::disableAllBtn()
{
    m_isBlocked = true;
}

void KitchenCookingLayer::enableAllBtn()
{
    m_isBlocked = false;
}

// Blocks the buttons for at least the interval. The timer repeats until scheduleEnableAllBtn()
// finds no panel moving and removes it.
void KitchenCookingLayer::disableUIAndSchedule(float interval)
{
    disableAllBtn();
    schedule({this, &KitchenCookingLayer::scheduleEnableAllBtn}, interval);
}

void KitchenCookingLayer::scheduleEnableAllBtn(float)
{
    // While the move action still runs on this layer, the block stays and the next tick tries
    // again. With an interval of 0.3 s and a move of 0.7 s, the ticks at 0.3 and 0.6 pass and the
    // one at 0.9 unblocks.
    if (actionByTag(panelMoveTag))
        return;
    enableAllBtn();
    unschedule({this, &KitchenCookingLayer::scheduleEnableAllBtn});
}

// Power and money

void KitchenCookingLayer::updatePower()
{
    kitchen::controller().updatePower(false);
}

void KitchenCookingLayer::onPowerUpdated()
{
    const int power = kitchen::data().getPower();
    const int limit = kitchen::config().getPowerLimit();
    // Power may lie above the limit, which counts as full too. Then there is nothing to wait for
    // and the countdown is hidden.
    const bool isFull = power >= limit;
    for (const int tag : {PartPowerBar, PartPowerIcon})
        GameUtil::setNodeBlinkRecur(getPart(tag), isFull, fullPower);
    if (isFull)
    {
        m_countdown.setVisible(false);
        return showPower(power, limit);
    }

    // An interval below 1 in the configuration is raised to 1, so the countdown never gets a limit
    // of zero or less.
    const int interval = std::max(1, kitchen::config().getPowerIncInterval());
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    // Seconds until the next point of power: with an interval of 300, a last recovery at 1000 and
    // the time now 1120, 180 remain and the hint shows "03:00".
    const int64_t remaining = interval - (now - kitchen::data().getLastRecoverTime());
    // The next recovery is already due, so no sensible countdown exists. The case is logged, and
    // both countdown and power value stay as they were.
    if (remaining < 1)
        return getApp()->getDefaultLogger()->writeFormatLog(
            Zentik::LogError, LogCategory::Kitchen,
            "Kitchen.onPowerUpdated: Wrong power data. "
            "power=%d,limit=%d,last_recover_time=%ld,now=%ld,inc_interval=%u,remaining_time=%d",
            power, limit, static_cast<long>(kitchen::data().getLastRecoverTime()), static_cast<long>(now),
            static_cast<unsigned>(interval), static_cast<int>(remaining));
    m_countdown.setVisible(true);
    // If the server's time lies before the last recovery, more than one interval would remain; the
    // cap shows a full interval instead, such as 300 for 310.
    m_countdown.setString(getPowerHint(getMinutesText(static_cast<int>(std::min<int64_t>(remaining, interval)))));
    showPower(power, limit);
}

void KitchenCookingLayer::showPower(int power, int limit)
{
    m_power.setString(std::to_string(power) + "/" + std::to_string(limit));
    // The bar's full length is powerBarScale, not 1: a power of 30 out of 40 gives 0.8 * 0.75 =
    // 0.6. At or above the limit the quotient is not computed, so the bar doesn't grow past its
    // end, and 0 of 0 causes no division by zero.
    if (Node* const bar = getPart(PartPowerBar))
        bar->setScaleX(powerBarScale * (power < limit ? static_cast<float>(power) / static_cast<float>(limit) : 1));
}

void KitchenCookingLayer::onCoinsChanged(int coins)
{
    std::string text;
    getApp()->getLocalizationManager()->formatNumber(coins, text);
    m_coins->setString(text);
}

void KitchenCookingLayer::tcBarMenuCallback(engine::Object*)
{
    GameScene::sharedInstance()->showTradeCurrencyLayer(false);
}

// What the dish needs and brings

void KitchenCookingLayer::updateCookingInfo()
{
    if (!m_cookbook)
        return;
    updateProductName();
    updateUtensil();
    updateRewardInfo();
    updateLikeBtn();
}

void KitchenCookingLayer::updateProductName()
{
    const StoreData* const dish = GlobalData::instance()->getStoreData(m_cookbook->getProduct());
    const std::string name = dish ? dish->getName() : "";
    constexpr int lines = 2;
    // The name may wrap onto two lines, so it is fitted to twice the width of its box.
    m_productName->setFontSize(fit(name, lines * getPart(PartProductName)->getContentSize().width,
                                   buttonFont().fontFile, graphics().adjustedFontSize(14)));
    m_productName->setString(name);
}

void KitchenCookingLayer::updateUtensil()
{
    Node* const panel = getPart(PartUtensil);
    const int id = m_cookbook->getUtensil();
    // An id below 1 means that the dish needs no utensil, and the whole part disappears.
    panel->setVisible(id > 0);
    Node* const holder = panel->childByTag(UtensilName);
    Node* const iconHolder = panel->childByTag(UtensilIcon);
    if (id < 1 || !holder || !iconHolder || !m_utensilName)
        return;

    const StoreData* const utensil = GlobalData::instance()->getStoreData(id);
    const std::string name = utensil ? utensil->getName() : "";
    const Size& box = holder->getContentSize();
    const CFontManager::fontConfig font = buttonFont();
    // Both labels are measured as one joined text and share one size, so that they read as a
    // single line within 80% of the box.
    const float size =
        fit(name + " " + m_needTool->getString(), 0.8f * box.width, font.fontFile, static_cast<float>(font.size));
    m_utensilName->setString(name);
    m_utensilName->setFontSize(size);
    m_needTool->setFontSize(size);
    // Side by side, centred as one line.
    const float halfGap = name.empty() ? 0 : graphics().adjustedScale(1.5f);
    const float nameWidth = name.empty() ? 0 : m_utensilName->getContentSize().width;
    const float toolWidth = m_needTool->getContentSize().width;
    // The widths must be read after text and size are set. In a box 200 wide, with a name of 80, a
    // caption of 60 and a half gap of 2, the name is centred at 68 and the caption at 142. They
    // cover 28 to 108 and 112 to 172, leaving 28 free on both sides. With an empty name, the
    // caption stands in the middle alone.
    m_utensilName->setPosition((box.width - toolWidth) / 2 - halfGap, box.height / 2);
    m_needTool->setPosition((box.width + nameWidth) / 2 + halfGap, box.height / 2);

    trySetItemIcon(iconHolder, m_utensilIcon, id);
    updateUtensilOwnership();
}

void KitchenCookingLayer::updateUtensilOwnership()
{
    // Also reached through onItemChanged0(), which doesn't test for a cookbook, so the test is
    // made here.
    const int id = m_cookbook ? m_cookbook->getUtensil() : 0;
    if (id < 1)
        return;
    const bool isOwned = kitchen::data().hasUtensil(id, 1);
    const auto [price, currency] = KitchenController::getPrice(id, true);
    const bool isForGems = currency == kPropertyRc;
    MenuItemSprite* const rcButton = getButton(ButtonBuyUtensilRC);
    show(getPart(PartUtensil)->childByTag(UtensilOwned), isOwned);
    // At most one of the two buy buttons is shown, chosen by the currency. An owned utensil, or
    // one with a price below 1, shows neither.
    show(rcButton, !isOwned && price > 0 && isForGems);
    show(getButton(ButtonBuyUtensilCoins), !isOwned && price > 0 && !isForGems);
    if (isOwned || price < 1)
        return;
    if (isForGems)
    {
        const CFontManager::fontConfig font = buttonFont();
        menuItemAddFontAndSelected(getApp()->getLocalizationManager()->getStringWithInt("kitchen_buy", price),
                                   font.fontFile, font.size, rcButton, true, false);
    }
    else
        showUtensilPrice(price);
}

void KitchenCookingLayer::showUtensilPrice(int coins)
{
    constexpr int iconTag = 201;
    constexpr int priceTag = 202;
    MenuItemSprite* const button = getButton(ButtonBuyUtensilCoins);
    if (!button)
        return engine::reportAssertion("KitchenCookingLayer", __func__, __LINE__, "no button");
    const Size& size = button->getContentSize();
    // This runs again with every refresh while the utensil can be bought for coins, so the old
    // icon and price go first, or copies would pile up on the button.
    for (const int tag : {iconTag, priceTag})
        button->removeChildByTag(tag);
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_coins0.png");
    icon->setScale(0.75f);
    icon->setPosition(0.2f * size.width, 0.5f * size.height);
    button->addChild(icon, 1, iconTag);

    CFontManager::fontConfig font = buttonFont();
    const std::string price = std::to_string(coins);
    // The price may take half the button and is centred at 70%. On a button 100 wide it reaches
    // from 45 to 95 at most, leaving the left to the icon centred at 20.
    font.size = static_cast<int>(fit(price, size.width / 2, font.fontFile, static_cast<float>(font.size)));
    Label* const label = addLabel(button, price, font, {0.7f * size.width, 0.5f * size.height});
    label->setZOrder(1);
    label->setTag(priceTag);
}

void KitchenCookingLayer::updateRewardInfo()
{
    const StoreData* const dish = GlobalData::instance()->getStoreData(m_cookbook->getProduct());
    // Fits the number to the width of the label's holder, starting from the full size each time,
    // so a short value after a long one grows back.
    const auto write = [](const engine::Weak<Label>& label, int value)
    {
        if (!label)
            return;
        const std::string text = std::to_string(value);
        label->setFontSize(fit(text, label->getParent()->getContentSize().width, label->getFontName().c_str(),
                               graphics().adjustedFontSize(10)));
        label->setString(text);
    };
    write(m_sellValue, dish ? dish->getSellFor() : 0);
    write(m_experience, m_cookbook->getExp());
}

void KitchenCookingLayer::updateLikeBtn()
{
    // The two buttons take turns: the one offered is the opposite of the present state.
    const bool isFavorite = kitchen::config().isFavoriteCookbook(m_cookbookId);
    show(getButton(ButtonLike), !isFavorite);
    show(getButton(ButtonUnlike), isFavorite);
}

void KitchenCookingLayer::onItemChanged0()
{
    updateUtensilOwnership();
    if (m_makerPanel)
        m_makerPanel->updateState();
}

void KitchenCookingLayer::trySetItemIcon(Node* node, engine::Weak<Sprite>& icon, int itemId)
{
    // Without a path nothing is drawn yet; internetImageReady() sets the icon once a picture named
    // after the item arrives.
    if (const char* const path = requestIcon(node, icon, itemId, true))
        setItemIcon(node, icon, path);
}

void KitchenCookingLayer::setItemIcon(Node* node, engine::Weak<Sprite>& icon, const char* path)
{
    Sprite* const picture = replaceIcon(node, icon, path);
    if (!picture)
        return;
    const float side = graphics().adjustedX(20);
    const Size& size = picture->getContentSize();
    // The smaller ratio makes the picture fit the square whole and undistorted. With a side of 20,
    // a picture of 80 by 50 gets min(0.25, 0.4) = 0.25 and becomes 20 by 12.5. Smaller pictures
    // are enlarged in the same way.
    m_utensilScale = std::min(side / size.width, side / size.height);
    picture->setScale(m_utensilScale);
}

void KitchenCookingLayer::internetImageReady(const char* path, const char* name, const char*)
{
    Node* const holder = getPart(PartUtensil)->childByTag(UtensilIcon);
    // The signal comes for other pictures too, so the number at the start of the name is compared
    // with the utensil's id: "1234.png" is read as 1234. A name without a number gives 0, which
    // can't match because the id must be above 0.
    if (name && holder && m_cookbook && m_cookbook->getUtensil() > 0 && std::atoi(name) == m_cookbook->getUtensil())
        setItemIcon(holder, m_utensilIcon, path);
}

// Small animations

engine::MenuItem* KitchenCookingLayer::getBarnImage()
{
    return getButton(ButtonBarn);
}

Point KitchenCookingLayer::getBarnPos()
{
    const Node* const barn = getBarnImage();
    // The button's position is relative to its parent, so the parent converts it. Without a button
    // the result is the origin.
    return barn ? barn->getParent()->convertToWorldSpace(barn->getPosition()) : Point();
}

void KitchenCookingLayer::barnAction(const std::string& text)
{
    barnImageAction();
    barnLabelAcion(text);
}

void KitchenCookingLayer::barnImageAction()
{
    if (Node* const barn = getBarnImage())
        barn->runAction(
            engine::Sequence::create({engine::ScaleTo::create(0.3f, 1.2f), engine::ScaleTo::create(0.3f, 1)}));
}

void KitchenCookingLayer::barnLabelAcion(const std::string& text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    const float width = Label::measure(text, font.fontFile, static_cast<float>(font.size)).width;
    // For a centred text, half its width plus the margin keeps the left edge on screen: a width of
    // 80 and a margin of 10 give x 50. The height is twice that of the barn button, measured in
    // this layer.
    const Point place(width / 2 + graphics().adjustedScale(10), 2 * convertToNodeSpace(getBarnPos()).y);
    QMAnimation::showAnimatedLabel(text, place, white, this);
}

void KitchenCookingLayer::addHintLabel()
{
    const StoreData* const dish = m_cookbook ? GlobalData::instance()->getStoreData(m_cookbook->getProduct()) : nullptr;
    // Without a cookbook or store data for its product there is no name to show, and the sound is
    // left out as well.
    if (!dish)
        return;
    getApp()->getAudioService()->playEffect("itemFlyToBarn.mp3");
    barnAction("+1 " + dish->getName());
}

void KitchenCookingLayer::textAnimation(int amount, int kind, engine::Object* from)
{
    const auto* const node = dynamic_cast<Node*>(from);
    if (!node)
        return;
    // Kind 2 stands for kPropertyRc and 1 for the trade currency; every other value counts as
    // coins.
    const USER_PROPERTY_TYPE currency = kind == 2 ? kPropertyRc : kind == 1 ? kPropertyTradeCurrency : kPropertyCoins;
    // The zero offset is taken from the node's anchor point, so the text starts there, in world
    // coordinates.
    QMAnimation::showSpent(getSpentText({currency, amount}), node->convertToWorldSpaceAR({0, 0}));
}

void KitchenCookingLayer::updateMaterialLabel(Node* label)
{
    if (!label)
        return;
    constexpr int pulseTag = 19;
    // A pulse that is still running is stopped and the scale reset, so quick repeats neither
    // overlap nor leave the label enlarged. The tag limits this to the pulse, and other actions on
    // the label go on.
    label->stopActionsByTag(pulseTag);
    label->setScale(1);
    engine::Action* const pulse = engine::Sequence::create(
        {engine::ScaleTo::create(0.15f, 1.4f), engine::Delay::create(0.05f), engine::ScaleTo::create(0.15f, 1)});
    pulse->setTag(pulseTag);
    label->runAction(pulse);
}
