/*
 * Shows a product in the making above its building, with its icon, its progress and a button that
 * finishes it sooner for a price. init builds the parts in a fixed order from one of two layouts,
 * whose named nodes arrive through onAssignCCBMemberVariable. On stage a timer calls
 * updateQuickenBar each second; it asks the delegate for the progress and the price and reports
 * the end. The icon may come later, through the event for downloaded images. After that,
 * onFinished turns it into a pulsing product, and destroy plays a closing sequence before the node
 * is removed.
 */
#include "Game/Objects/Building/ProducingStatusUI.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/UserProperty.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Building/ProgressUI.h"
#include "Game/Objects/Building/RoundProgessUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <cstring>

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
// Indexed by the kind, so the order must match the values of WithBar and WithTimer.
constexpr const char* layouts[] = {"producing_status_ui.ccbi", "production_paopao.ccbi"};
// Marks the icon among the children of the product's node, so that setIconImage can find and
// replace it.
constexpr int iconTag = 21;

// Counts only the node's own scale, not those of its parents. A mirrored node gives a negative
// width.
Size shownSize(const Node& node)
{
    return {node.getContentSize().width * node.getScaleX(), node.getContentSize().height * node.getScaleY()};
}
}

ProducingStatusUI* ProducingStatusUI::create(int kind, const char* productId, ProducingStatusUIDelegate* delegate,
                                             bool showTime, bool showQuicken)
{
    // Other kinds are refused here because the kind later serves as an index into the layouts.
    if (kind != WithBar && kind != WithTimer)
        return nullptr;
    return engine::make<ProducingStatusUI>(kind, productId, delegate, showTime, showQuicken);
}

ProducingStatusUI::ProducingStatusUI() = default;

ProducingStatusUI::~ProducingStatusUI() = default;

bool ProducingStatusUI::init(int kind, const char* productId, ProducingStatusUIDelegate* delegate, bool showTime,
                             bool showQuicken)
{
    m_kind = kind;
    m_product = productId ? productId : "";
    m_delegate = delegate;
    m_showTime = showTime;
    m_showQuicken = showQuicken;
    // The layout comes first, since loading it fills in the nodes which all later steps use. The
    // product's name comes after the progress because it looks for the time label in the hint
    // panel. A missing product node or progress place makes init fail; the hint panel and the
    // button may be absent.
    if (!addLayout())
        return false;
    loadIcon();
    if (!addProgress())
        return false;
    if (kind == WithTimer)
        addProductName();
    addQuickenLabel();
    return true;
}

// Building it

bool ProducingStatusUI::addLayout()
{
    engine::AnimationManager* manager = nullptr;
    // The nodes are assigned during this call, which is why m_productNode can be checked right
    // after it.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(layouts[m_kind], this, &manager, true);
    if (!root || !m_productNode)
        return false;
    m_animationManager = manager;
    const Size& size = root->getContentSize();
    setContentSize(size);
    // The anchor is the middle of the touch area and not of the whole layout, which also holds the
    // button. With a layout 200 wide and a touch area 80 wide it is 80 * 0.5 / 200 = 0.2, or 40
    // from the left edge.
    if (m_kind == WithBar && m_touchArea)
        setAnchorPoint({shownSize(*m_touchArea).width * 0.5f / size.width, 0});
    else
    {
        setAnchorPoint({0.5f, 0});
        root->setScale(1.2f);
    }
    // Centred, so that the enlarged layout grows evenly to all sides. The content size set above
    // stays that of the unscaled layout.
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(size.width / 2, size.height / 2);
    addChild(root);
    // Kept as the resting size around which onFinished lets the product pulse.
    m_productScale = m_productNode->getScale();
    return true;
}

bool ProducingStatusUI::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    // Returns false for another name, so the chain below goes on, and true for its own, which ends
    // the search. A node of the wrong type is reported and leaves the field null, but the name
    // still counts as handled.
    const auto assign = [name, node](const char* member, auto& field)
    {
        if (std::strcmp(member, name) != 0)
            return false;
        field = dynamic_cast<std::remove_reference_t<decltype(*field)>*>(node);
        if (!field)
            engine::reportAssertion(__FILE__, __func__, __LINE__, name);
        return true;
    };
    return assign("productBg", m_touchArea) || assign("nodeProductIcon", m_productNode) ||
           assign("progressBg", m_progressPlace) || assign("menuItemQuicken", m_quickenButton) ||
           assign("hintPanel", m_hintPanel) || assign("upperNode", m_upperNode);
}

bool ProducingStatusUI::addProgress()
{
    if (!m_progressPlace)
        return false;
    // The round timer is placed next to its place holder, in the same parent, and is also given
    // the hint panel. The bar goes inside the place holder and is stretched to fill it.
    if (m_kind == WithTimer)
    {
        m_progress = RoundProgessUI::create(m_delegate.get(), m_progressPlace, m_hintPanel);
        m_progressPlace->getParent()->addChild(m_progress);
        return true;
    }
    m_progress = ProgressUI::create(m_delegate.get(), m_showTime);
    const Size& place = m_progressPlace->getContentSize();
    const Size& bar = m_progress->getContentSize();
    // The scale is the ratio of the two sizes: a bar 100 wide in a place 120 wide gets 1.2.
    m_progress->setScaleX(place.width / bar.width);
    m_progress->setScaleY(place.height / bar.height);
    m_progressPlace->addChild(m_progress);
    return true;
}

void ProducingStatusUI::addProductName()
{
    StoreData* const item = GlobalData::instance()->getStoreData(std::atoi(m_product.c_str()));
    // The name is optional: without a store item or a hint panel the display does without it.
    if (!item || !m_hintPanel)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    Label* const name = Label::create(item->getName(), font.fontFile, static_cast<float>(font.size));
    name->setColor({153, 51, 0});

    Size panel = m_hintPanel->getContentSize();
    // The panel is widened only if it has a time label and a paper about as wide as itself, within
    // 3 units. The new width is a margin plus the wider of name and time, each cut to a whole
    // number: a margin of 60 with a name of 90.6 and a time of 70.2 gives 60 + 90 = 150. Panel,
    // paper and time are then centred anew.
    if (Node* const time = m_hintPanel->childByTag(RoundProgessUI::timeTag))
        for (engine::Object* const child : *m_hintPanel->getChildren())
        {
            auto* const paper = dynamic_cast<engine::NineSliceSprite*>(child);
            if (!paper || std::abs(paper->getContentSize().width - panel.width) > 3)
                continue;
            panel.width = std::trunc(getApp()->getGraphicsContext()->adjustedX(60)) +
                          std::trunc(std::max(name->getContentSize().width, time->getContentSize().width));
            m_hintPanel->setContentSize(panel);
            paper->setPreferredSize(panel);
            paper->setPositionX(panel.width / 2);
            time->setPositionX(panel.width / 2);
            break;
        }
    // Uses the new width if the panel was widened and the old one otherwise, so the name is
    // centred either way.
    name->setPosition(0.5f * panel.width, 0.7f * panel.height);
    m_hintPanel->addChild(name);
}

void ProducingStatusUI::addQuickenLabel()
{
    if (!m_quickenButton)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // Starts empty; updateQuickenBar fills in the price.
    m_quickenLabel = menuItemAddFontAndSelected("", font.fontFile, font.size, m_quickenButton, true, false);
    const Size& size = m_quickenButton->getContentSize();
    // A little right of the middle: at 65 on a button 110 wide.
    m_quickenLabel->setPosition(size.width * 6.5f / 11, size.height * 0.5f);
    m_quickenButton->setTarget({this, &ProducingStatusUI::menuCallback});
    // The height at rest of the node that holds the menu. updateScale reckons from it, so repeated
    // calls don't add up.
    m_quickenY = m_quickenButton->getParent()->getParent()->getPositionY();
}

// The product

void ProducingStatusUI::setProduct(const char* id)
{
    // A null or empty id is ignored and the present product stays.
    if (!id || !*id)
        return;
    m_product = id;
    loadIcon();
}

void ProducingStatusUI::loadIcon()
{
    // No path means that the picture isn't there yet. The pending flag then lets
    // internetImageReady put it in when it arrives.
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(std::atoi(m_product.c_str()), true);
    m_isIconPending = !path;
    setIconImage(path);
}

void ProducingStatusUI::setIconImage(const char* path)
{
    // The old icon and the waiting animation both go first, whichever was there, so repeated calls
    // never pile them up.
    m_productNode->removeChildByTag(iconTag);
    FX::delWaittingAnimation(m_productNode);
    const Size& room = m_productNode->getContentSize();
    if (!path)
    {
        const float scale = room.width / getApp()->getGraphicsContext()->adjustedScale(65);
        FX::addWaittingAnimation(m_productNode, room.width / 2, room.height / 2, scale);
        return;
    }
    engine::Sprite* const icon = engine::Sprite::create(path);
    if (!icon)
        return;
    const Size& size = icon->getContentSize();
    // The larger ratio makes the icon cover the whole room, even if it sticks out on one axis. In
    // a room of 60 by 60 an icon of 120 by 100 gets the larger of 0.5 and 0.6, and is shown at 72
    // by 60.
    icon->setScale(std::max(room.width / size.width, room.height / size.height));
    icon->setPosition(room.width / 2, room.height / 2);
    m_productNode->addChild(icon, 0, iconTag);
}

void ProducingStatusUI::internetImageReady(const char* path, const char* id, const char*)
{
    // The event also tells of other pictures, so only the awaited one for the present product is
    // taken. A second event for it is ignored, since the flag is cleared below.
    if (!m_isIconPending || !id || m_product != id)
        return;
    setIconImage(path);
    m_isIconPending = false;
}

bool ProducingStatusUI::isUserProperty()
{
    return UserProperty::isUserProperty(m_product);
}

std::string ProducingStatusUI::getProductIcon()
{
    std::string icon;
    bool isFrame = false;
    UserProperty::getIcon(m_product, icon, isFrame);
    return icon;
}

// On stage

void ProducingStatusUI::onEnter()
{
    Node::onEnter();
    // Connected only while on stage; onExit undoes this, the delegate and the timer.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &ProducingStatusUI::internetImageReady);
    m_animationManager->setDelegate(this);
    if (m_animationManager->isStale())
        m_animationManager->reload();
    // A finished display that comes back on stage needs neither the timer nor the opening
    // sequence.
    if (m_isFinished)
        return;
    schedule({this, &ProducingStatusUI::updateQuickenBar}, 1);
    runOpenAnimation();
    // Shows the price at once and not a second later. It comes after schedule because it may find
    // the product complete, and must then be able to stop the timer.
    updateQuickenBar();
}

void ProducingStatusUI::onExit()
{
    stopTimer();
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    m_animationManager->setDelegate(nullptr);
    Node::onExit();
}

void ProducingStatusUI::stopTimer()
{
    unschedule({this, &ProducingStatusUI::updateQuickenBar});
}

void ProducingStatusUI::updateQuickenBar(float)
{
    // Without a delegate the product counts as complete. This also guarantees that the delegate is
    // there when the price is asked below.
    const bool isComplete = !m_delegate || m_delegate->getProgressPercentage() >= 1;
    if (m_quickenButton)
    {
        const bool isShown = m_showQuicken && !isComplete;
        m_quickenButton->setVisible(isShown);
        if (isShown)
        {
            m_quickenPrice = m_delegate->getOpForQuicken();
            const std::string price = std::to_string(m_quickenPrice);
            const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
            m_quickenLabel->setString(price);
            // The price shrinks as far as needed to fit a quarter of the button's width.
            m_quickenLabel->setFontSize(static_cast<float>(getApp()->getUIContext()->autofitString(
                price.c_str(), m_quickenButton->getContentSize().width / 4, font.fontFile, font.size)));
            m_quickenLabel->enableStroke({0, 0, 0}, 0);
        }
        else
            m_quickenLabel->disableStroke();
    }
    if (!isComplete)
        return;
    // Stopped before the delegate is told, so that later ticks don't report the end again.
    stopTimer();
    // The delegate may remove this display during the call; the reference keeps it alive until the
    // method is over.
    const engine::Ref<ProducingStatusUI> self(this);
    if (m_delegate)
        m_delegate->onProducingFinished();
}

void ProducingStatusUI::menuCallback(engine::Object* sender)
{
    // Held for the same reason as in updateQuickenBar: the answer to the click may remove the
    // display.
    const engine::Ref<ProducingStatusUI> self(this);
    if (m_delegate && sender == m_quickenButton.get())
        m_delegate->onQuickenBarClicked();
}

void ProducingStatusUI::play(const char* sequence)
{
    m_animationManager->runAnimationsForSequenceNamed(sequence);
}

void ProducingStatusUI::runOpenAnimation()
{
    play(m_showQuicken ? "open1" : "open2");
}

void ProducingStatusUI::showQuicken(bool shown)
{
    // An unchanged value returns early, so that the sequence doesn't start over.
    if (shown == m_showQuicken)
        return;
    m_showQuicken = shown;
    // When the button is hidden, the kind with a timer plays "close1", the same sequence destroy
    // may use. The display survives it here because m_isClosing isn't set.
    if (shown)
        play("open1");
    else
        play(m_kind == WithBar ? "open2" : "close1");
    // Brings the button's visibility and price in line at once, without waiting for the next tick.
    updateQuickenBar();
}

void ProducingStatusUI::showRemainingTime(bool shown)
{
    // After onFinished there is no progress left, so the call has no effect.
    if (shown == m_showTime || !m_progress)
        return;
    m_showTime = shown;
    m_progress->showRemainingTime(shown);
}

void ProducingStatusUI::showUpperNode(bool upper, bool quicken)
{
    if (m_upperNode)
        m_upperNode->setVisible(upper);
    // Holds only until the next updateQuickenBar, which decides the button's visibility by itself.
    if (m_quickenButton)
        m_quickenButton->setVisible(quicken);
}

void ProducingStatusUI::updateScale()
{
    if (!m_hintPanel)
        return;
    // The inverse of the map's scale keeps the panel's size on screen steady while the map is
    // zoomed: a scale of 0.6 gives 2, and 1.2 gives 1.
    const float scale = 1.2f / GameScene::sharedInstance()->getScaleForAreaBase();
    m_hintPanel->setScale(scale);
    if (!m_quickenButton)
        return;
    m_quickenButton->setScale(1.4f * scale);
    Node* const menu = m_quickenButton->getParent();
    // Puts the menu at the panel's right edge, slightly overlapping it. Both shown sizes depend on
    // the scales set above. A panel at 100 that is shown 80 wide, with a button 40 wide, puts it
    // at 100 + 40 + 18 = 158.
    menu->setPositionX(m_hintPanel->getPositionX() + 0.5f * shownSize(*m_hintPanel).width +
                       0.45f * shownSize(*m_quickenButton).width);
    m_quickenButton->setPositionX(0);
    Node* const holder = menu->getParent();
    // Raised by the share the scale adds: nothing at 1, and 20 for a height of 40 at 1.5.
    holder->setPositionY(m_quickenY + (scale - 1) * holder->getContentSize().height);
}

// Its end

void ProducingStatusUI::onFinished()
{
    // Remembered so that onEnter doesn't start the timer again.
    m_isFinished = true;
    m_showQuicken = false;
    if (m_progress)
        m_progress->removeFromParent();
    if (m_hintPanel)
        m_hintPanel->removeChildByTag(RoundProgessUI::timeTag);
    m_progress = nullptr;
    stopTimer();
    play("idle2");
    // Earlier actions are stopped so that a second call doesn't add another pulse. The pulse is
    // reckoned from the stored scale and not the current one, which may be in mid change: from 1
    // it grows to 1.3 in one second, then shrinks to 0.8 in one and a half, over and over.
    m_productNode->stopAllActions();
    m_productNode->runAction(engine::RepeatForever::create(engine::Sequence::create(
        {engine::ScaleTo::create(1, m_productScale * 1.3f), engine::ScaleTo::create(1.5f, m_productScale * 0.8f)})));
}

void ProducingStatusUI::destroy()
{
    stopTimer();
    // Set before the sequence starts, because completedAnimationSequenceNamed removes the display
    // only with this flag. Where the layout lacks the closing sequence no such call would come, so
    // the node is removed directly.
    m_isClosing = true;
    const char* const closing = m_showQuicken ? "close1" : "close2";
    if (m_animationManager->hasSequence(closing))
        play(closing);
    else
        removeFromParent();
}

void ProducingStatusUI::completedAnimationSequenceNamed(const char* name)
{
    // Both conditions are needed: "close1" also plays when only the button is hidden, and another
    // sequence may end while the display is closing.
    if (m_isClosing && std::strncmp(name, "close", 5) == 0)
        removeFromParent();
}

// Initialised when the program is loaded; the variable exists only for the registration that this
// brings about.
static const auto delegateBinding =
    engine::ScriptClass<ProducingStatusUIDelegate>("Game", "ProducingStatusUIDelegate")
        .method("getProgressPercentage", &ProducingStatusUIDelegate::getProgressPercentage)
        .method("getRemainingTime", &ProducingStatusUIDelegate::getRemainingTime)
        .method("getOpForQuicken", &ProducingStatusUIDelegate::getOpForQuicken)
        .method("onQuickenBarClicked", &ProducingStatusUIDelegate::onQuickenBarClicked)
        .method("onProducingFinished", &ProducingStatusUIDelegate::onProducingFinished);

static const auto binding = engine::ScriptClass<ProducingStatusUI, Node>("Game", "ProducingStatusUI")
                                .function("create", &ProducingStatusUI::create)
                                .method("showRemainingTime", &ProducingStatusUI::showRemainingTime)
                                .method("showQuicken", &ProducingStatusUI::showQuicken)
                                .method("destroy", &ProducingStatusUI::destroy)
                                .method("getProduct", &ProducingStatusUI::getProduct)
                                .method("setProduct", &ProducingStatusUI::setProduct)
                                .method("runOpenAnimation", &ProducingStatusUI::runOpenAnimation)
                                .method("onFinished", &ProducingStatusUI::onFinished)
                                .method("setState", &ProducingStatusUI::setState)
                                .method("showUpperNode", &ProducingStatusUI::showUpperNode)
                                .method("getProductNode", &ProducingStatusUI::getProductNode)
                                .method("getTouchArea", &ProducingStatusUI::getTouchArea);
