/*
 * Shows one title and one background out of those set for three states, and turns touches into
 * control events. The parts of all states stay children the whole time; each layout centres them
 * and hides those that the current state does not use. Being highlighted also records whether the
 * finger was last inside, so the touch methods compare against it to find crossings and to choose
 * the final event.
 */
#include "Engine/Menu/ControlButton.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Text/Label.h"

namespace engine
{
namespace
{
constexpr int backgroundZ = -1;
constexpr int titleZ = 1;
constexpr float defaultFontSize = 12;
constexpr ControlState allStates[] = {ControlState::Normal, ControlState::Highlighted, ControlState::Disabled};
}

ControlButton* ControlButton::create(Label* title, NineSliceSprite* background)
{
    ControlButton* const button = new ControlButton;
    return autoreleased(button, button->initWithTitleAndBackground(title, background));
}

bool ControlButton::init()
{
    return initWithTitleAndBackground(nullptr, nullptr);
}

bool ControlButton::initWithTitleAndBackground(Label* title, NineSliceSprite* background)
{
    if (!Control::init())
        return false;
    // Cleared after the base has been initialised, so that no size set there counts as the
    // button's own and the parts below can decide it.
    m_hasOwnSize = false;
    setTitleLabel(title);
    setBackground(background);
    return true;
}

ControlState ControlButton::getState() const
{
    // Being disabled outranks being highlighted or selected.
    if (!isEnabled())
        return ControlState::Disabled;
    return m_isHighlighted || isSelected() ? ControlState::Highlighted : ControlState::Normal;
}

void ControlButton::setTitle(const std::string& text, ControlState state)
{
    if (!look(state).title)
    {
        // A state without a label gets one with the font, size and colour of the normal label, or
        // the default size when there is none.
        const Label* const model = look(ControlState::Normal).title;
        Label* const label = model ? Label::create(text, model->getFontName(), model->getFontSize())
                                   : Label::create(text, "", defaultFontSize);
        if (model)
            label->setColor(model->getColor());
        setTitleLabel(label, state);
        return;
    }
    look(state).title->setString(text);
    needsLayout();
}

std::string ControlButton::getTitle(ControlState state) const
{
    const Label* const label = titleLabel(state);
    return label ? label->getString() : "";
}

void ControlButton::setTitleLabel(Label* label, ControlState state)
{
    // The old label has to leave the children while the look still holds it; only then is the
    // reference replaced.
    replacePart(look(state).title, label, titleZ);
    look(state).title = label;
    fitToParts();
}

Label* ControlButton::titleLabel(ControlState state) const
{
    Label* const own = look(state).title;
    return own ? own : look(ControlState::Normal).title.get();
}

void ControlButton::setBackground(NineSliceSprite* background, ControlState state)
{
    replacePart(look(state).background, background, backgroundZ);
    look(state).background = background;
    fitToParts();
}

NineSliceSprite* ControlButton::getBackground(ControlState state) const
{
    NineSliceSprite* const own = look(state).background;
    return own ? own : look(ControlState::Normal).background.get();
}

void ControlButton::replacePart(Node* old, ColorNode* fresh, int z)
{
    // Setting the same part again must not remove it from the children.
    if (old == fresh)
        return;
    if (old)
        removeChild(old);
    if (!fresh)
        return;
    fresh->setAnchorPoint({0.5f, 0.5f});
    // White and full opacity are left out, so a new part keeps its own colour and opacity unless
    // the button was given others.
    if (getColor() != Color3B{255, 255, 255})
        fresh->setColor(getColor());
    if (getOpacity() != 255)
        fresh->setOpacity(getOpacity());
    addChild(fresh, z);
}

/// A button without a size of its own is as large as its background, or else its title.
void ControlButton::fitToParts()
{
    const Node* const part = getBackground() ? static_cast<const Node*>(getBackground()) : titleLabel();
    // Names the base method on purpose: the button's own one would mark the size as fixed, and
    // later parts could no longer change it.
    if (part && !m_hasOwnSize)
        Control::setContentSize(part->getContentSize());
    needsLayout();
}

void ControlButton::setContentSize(const Size& size)
{
    // From here on new parts no longer resize the button; backgrounds are stretched to it instead.
    m_hasOwnSize = true;
    Control::setContentSize(size);
    needsLayout();
}

void ControlButton::needsLayout()
{
    const Size size = getContentSize();
    const Point centre(size.width / 2, size.height / 2);
    const Label* const title = titleLabel(getState());
    const NineSliceSprite* const background = getBackground(getState());
    for (const ControlState state : allStates)
    {
        if (Label* const label = look(state).title)
        {
            label->setPosition(centre);
            // Compared by pointer, so the normal label stays visible in a state that has none of
            // its own.
            label->setVisible(label == title);
        }
        if (NineSliceSprite* const picture = look(state).background)
        {
            picture->setContentSize(size);
            picture->setPosition(centre);
            picture->setVisible(picture == background);
        }
    }
}

void ControlButton::forEachPart(const std::function<void(ColorProtocol&)>& call)
{
    // Includes the hidden parts, so they match when their state comes up.
    for (const Look& parts : m_looks)
    {
        if (parts.title)
            call(*parts.title);
        if (parts.background)
            call(*parts.background);
    }
}

void ControlButton::setHighlighted(bool highlighted)
{
    m_isHighlighted = highlighted;
    needsLayout();
}

void ControlButton::forgetTouch()
{
    m_isPressed = false;
    setHighlighted(false);
}

bool ControlButton::ccTouchBegan(Touch* touch, Event*)
{
    // A second finger is refused while one is holding the button.
    if (m_isPressed || !isEnabled() || !isOnShow() || !isTouchInside(touch))
        return false;
    // Marked before the handlers run, so they already see the button as pressed and highlighted.
    m_isPressed = true;
    setHighlighted(true);
    sendActions(TouchDown);
    return true;
}

void ControlButton::ccTouchMoved(Touch* touch, Event*)
{
    // A disabled button counts as left, so disabling it during a touch gives a DragExit at the
    // next move.
    const bool isInside = isEnabled() && isTouchInside(touch);
    // Only a crossing of the edge goes on; moves within or outside tell nobody.
    if (!m_isPressed || isInside == m_isHighlighted)
        return;
    setHighlighted(isInside);
    sendActions(isInside ? DragEnter : DragExit);
}

void ControlButton::ccTouchEnded(Touch*, Event*)
{
    if (!m_isPressed)
        return;
    // Has to be read before the touch is forgotten, which clears the highlight. The handlers come
    // last and find the button released.
    const bool isInside = m_isHighlighted;
    forgetTouch();
    // When disabled meanwhile, the button ends the touch without an event, whereas a cancelled
    // touch is reported either way.
    if (isEnabled())
        sendActions(isInside ? TouchUpInside : TouchUpOutside);
}

void ControlButton::ccTouchCancelled(Touch*, Event*)
{
    if (!m_isPressed)
        return;
    forgetTouch();
    sendActions(TouchCancel);
}
}
