/*
 * Builds a panel from a layout, fills it with stars, points and an explanation, and removes it
 * when the player taps beside it. While init() loads the layout, the named nodes arrive through
 * onAssignCCBMemberVariable(), and the add methods then draw into those that were found. On stage
 * it listens for touches and plays "open"; close() plays "close", whose end takes the panel off
 * its parent. Controller and selector are used only during init() and aren't kept.
 */
#include "Game/Objects/Machines/MachineProductSelectorMastery.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Objects/Machines/IMachineProductSelectorController.h"
#include "Game/Objects/Machines/MachineProductSelector.h"
#include "Game/Objects/Machines/SelectorTimeline.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
constexpr int textSize = 10;

/// A fifth larger than usual.
Label* makeLabel(const std::string& text, const CFontManager::fontConfig& font)
{
    // Six fifths of the given size, so 10 becomes 12.
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size * 6 / 5));
    label->setColor(font.color);
    return label;
}
}

MachineProductSelectorMastery* MachineProductSelectorMastery::create(IMachineProductSelectorController* controller,
                                                                     MachineProductSelector* selector)
{
    return engine::make<MachineProductSelectorMastery>(controller, selector);
}

MachineProductSelectorMastery::MachineProductSelectorMastery() = default;

MachineProductSelectorMastery::~MachineProductSelectorMastery() = default;

bool MachineProductSelectorMastery::init(IMachineProductSelectorController* controller,
                                         MachineProductSelector* selector)
{
    if (!Layer::init())
        return false;
    // Invisible, with colour and alpha at zero, and at -1 so that it lies behind the layout.
    addChild(MaskLayer::node({0, 0, 0, 0}), -1);
    engine::AnimationManager* animations = nullptr;
    // With this object as the owner, the members are assigned before the call returns. A name that
    // the layout lacks leaves its member null, hence the checks further down.
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayout("selectSF_mastery.ccbi", this, &animations);
    if (!layout)
        return false;
    m_animations = animations;
    layout->setPosition(0, 0);
    addChild(layout);
    // Either may be null. Without a selector only the stars are missing, without a controller the
    // points as well.
    if (controller && selector)
        addStars(*controller, *selector);
    if (controller)
        addPoints(*controller);
    if (m_tipMessage)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(textSize);
        const Size& size = m_tipMessage->getContentSize();
        addCaption(m_tipMessage, Zentik::localized("Machine_mastery_explain"), font, {size.width / 2, size.height / 2},
                   size.width);
    }
    return true;
}

bool MachineProductSelectorMastery::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    const std::string_view member = name;
    // Nodes meant for another owner are refused before any name is compared.
    if (target != this)
        return false;
    // The background is kept as a NineSliceSprite and goes through takeMember(); the others stay
    // plain nodes.
    if (member == "panelBackground")
        takeMember(m_panelBackground, node, name);
    else if (member == "starLeft")
        m_stars[0] = node;
    else if (member == "starMiddle")
        m_stars[1] = node;
    else if (member == "starRight")
        m_stars[2] = node;
    else if (member == "masteryString")
        m_masteryString = node;
    else if (member == "tipMessage")
        m_tipMessage = node;
    else
        return false;
    return true;
}

void MachineProductSelectorMastery::addStars(IMachineProductSelectorController& controller,
                                             MachineProductSelector& selector)
{
    const std::vector<float> filled = controller.getMasteryPercentOfAllLevels();
    // All or nothing: with fewer than three values, or with one holder missing, no star is drawn.
    if (filled.size() < std::size(m_stars) || !std::all_of(std::begin(m_stars), std::end(m_stars), std::identity()))
        return;
    for (size_t i = 0; i < std::size(m_stars); ++i)
    {
        engine::Sprite* const star = selector.createStarSprite(filled[i]);
        const Size& holder = m_stars[i]->getContentSize();
        // The left holder's width sets the scale for all three, so the stars come out equally
        // wide: a holder of 40 and a sprite of 80 give 0.5. The lower bound of 1 prevents a
        // division by zero for an empty sprite.
        star->setScale(m_stars[0]->getContentSize().width / std::max(1.f, star->getContentSize().width));
        star->setPosition(holder.width / 2, holder.height / 2);
        m_stars[i]->addChild(star);
    }
}

/// "Stars 12/30"
void MachineProductSelectorMastery::addPoints(IMachineProductSelectorController& controller)
{
    if (!m_masteryString)
        return;
    CFontManager* const fonts = CFontManager::shareFontManager();
    const int needed = controller.getMasteryToUpgrade();
    // A target below 1 is shown as "--", so 12 points without a target read "12/--".
    const std::string points =
        std::to_string(controller.getCurrentMastery()) + "/" + (needed < 1 ? "--" : std::to_string(needed));
    Label* const title = makeLabel(Zentik::localized("Machine_mastery_star"), fonts->getSubStatNumberFont());
    Label* const value = makeLabel(points, fonts->getStatNumberFont(textSize));
    const Size left = title->getContentSize();
    const Size right = value->getContentSize();
    const float gap = getApp()->getGraphicsContext()->adjustedScale(5);
    // Both labels and the gap side by side, as high as the taller one. With widths 60 and 30 and a
    // gap of 5 the line is 95 wide, and the middle of the value lies at 60 + 5 + 15 = 80.
    const Size line(left.width + gap + right.width, std::max(left.height, right.height));
    title->setPosition(left.width / 2, line.height / 2);
    value->setPosition(left.width + gap + right.width / 2, line.height / 2);

    // The pair gets a parent of its own so that it can be centred in the holder as one piece.
    Node* const both = Node::create();
    both->setContentSize(line);
    both->setAnchorPoint({0.5f, 0.5f});
    both->setPosition(m_masteryString->getContentSize().width / 2, m_masteryString->getContentSize().height / 2);
    both->addChild(title);
    both->addChild(value);
    m_masteryString->addChild(both);
}

// Coming and going

void MachineProductSelectorMastery::onEnter()
{
    Layer::onEnter();
    startTouches(this, false);
    // Set anew on each entry, since onExit() clears it. Without it the end of "close" would go
    // unheard and the panel would stay.
    if (m_animations)
        m_animations->setDelegate(this);
    playSelectorTimeline(m_animations, "open");
}

void MachineProductSelectorMastery::onExit()
{
    stopTouches(this);
    // The manager is reference counted and may outlive the panel, so it mustn't keep a pointer to
    // it.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    Layer::onExit();
}

void MachineProductSelectorMastery::close()
{
    // False means that no timeline has started. No completion would follow then, so the panel has
    // to go at once.
    if (!playSelectorTimeline(m_animations, "close"))
        removeFromParent();
}

void MachineProductSelectorMastery::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" is reported here too and must leave the panel where it is.
    if (name && std::string_view(name) == "close")
        removeFromParent();
}

/// A tap beside the panel closes it.
bool MachineProductSelectorMastery::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // A touch that begins on the panel is declined, so only those beside it can lead to close().
    m_hasMoved = false;
    return !containsTouchLocation(touch, m_panelBackground);
}

void MachineProductSelectorMastery::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_hasMoved = true;
}

void MachineProductSelectorMastery::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // A single reported move, however small, makes the touch a drag, which doesn't close the
    // panel.
    if (!m_hasMoved && !containsTouchLocation(touch, m_panelBackground))
        close();
}
