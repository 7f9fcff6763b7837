/*
 * Builds a menu item from pictures with a centred caption on top. Only the normal picture is
 * required: missing pressed and disabled ones are copied from it and told apart by a grey tint.
 * The caption's font is fitted to the item's width at creation and may shrink when the text is
 * replaced. Pressing swaps the picture and scales the caption down, unless m_unchanging holds both
 * still.
 */
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/UI/CUIContext.h"
#include "Game/UI/Text/Captions.h"

namespace
{
constexpr int captionZOrder = 10;
constexpr float smallestFont = 5;
constexpr engine::Color3B pressedGrey{150, 150, 150};
constexpr engine::Color3B disabledGrey{100, 100, 100};
constexpr engine::Color3B white{255, 255, 255};

/// As large as the width allows, and no larger than the size.
float fit(const char* text, const char* font, float size, float width)
{
    // The size loses its fraction before the fitting, so 24.7 is tried as 24.
    return static_cast<float>(
        Zentik::getEngine()->getUIContext()->autofitString(text, width, font, static_cast<int>(size)));
}

engine::Sprite* copy(const engine::Node* picture)
{
    const auto* const sprite = dynamic_cast<const engine::Sprite*>(picture);
    // The copy is a new sprite with the same frame. A node that isn't a sprite gives null.
    return sprite ? engine::Sprite::create(sprite->getDisplayFrame()) : nullptr;
}

void tint(engine::Node* picture, const engine::Color3B& color)
{
    // A null picture, or one without colour support, fails the cast and is left alone.
    if (auto* const coloured = dynamic_cast<engine::ColorProtocol*>(picture))
        coloured->setColor(color);
}
}

MenuItemLabelImage* MenuItemLabelImage::create(const char* text, const char* font, float fontSize, engine::Node* normal,
                                               engine::Node* selected, engine::Node* disabled,
                                               engine::MenuHandler handler)
{
    auto* const item = new MenuItemLabelImage;
    // A size of exactly 0 becomes 5; other sizes are passed on as they are.
    return engine::autoreleased(item, item->initFromNormalSprite(text, font, fontSize == 0 ? smallestFont : fontSize,
                                                                 normal, selected, disabled, handler));
}

MenuItemLabelImage* MenuItemLabelImage::create(const char* text, const char* font, float fontSize, engine::Node* normal,
                                               engine::Node* selected)
{
    return create(text, font, fontSize, normal, selected, nullptr, {});
}

MenuItemLabelImage* MenuItemLabelImage::create(const char* text, const char* font, float fontSize, engine::Node* normal,
                                               engine::Node* selected, engine::MenuHandler handler)
{
    return create(text, font, fontSize, normal, selected, nullptr, handler);
}

bool MenuItemLabelImage::initFromNormalSprite(const char* text, const char* font, float fontSize, engine::Node* normal,
                                              engine::Node* selected, engine::Node* disabled,
                                              engine::MenuHandler handler)
{
    // The images must be in place before the next steps, which copy them and take the caption's
    // place from the item's size.
    if (!normal || !initWithImages(normal, selected, disabled, handler))
        return false;
    updateSelectedFrame(true);

    const engine::Size& size = getContentSize();
    // The text is fitted to nine tenths of the width, 180 on an item of 200, which leaves a
    // margin. The label's box is the full normal picture, so the centring holds.
    m_label = engine::Label::create(text ? text : "", font, fit(text, font, fontSize, 0.9f * size.width),
                                    normal->getContentSize(), engine::HorizontalAlignment::Center,
                                    engine::VerticalAlignment::Center);
    m_label->setPosition(size.width / 2, size.height / 2);
    setLetterColor(*m_label, white);
    addChild(m_label, captionZOrder);
    return true;
}

engine::Label* MenuItemLabelImage::getLabel() const
{
    return m_label;
}

void MenuItemLabelImage::setTextString(const char* text, float width)
{
    if (!m_label || !text)
        return;
    // A width of about zero or less means the item's full width, without the margin used at
    // creation.
    const float room = width > 0.001f ? width : getContentSize().width;
    const float size = fit(text, m_label->getFontName().c_str(), m_label->getFontSize(), room);
    // The font only shrinks. If a long text takes it from 20 to 14, a short one set later starts
    // from 14 and doesn't grow back.
    if (size < m_label->getFontSize())
        m_label->setFontSize(size);
    m_label->setString(text);
}

void MenuItemLabelImage::setTextString(const char* text, const engine::Color3B&)
{
    // The font size stays as it is; the text isn't fitted as in the overload above.
    if (m_label && text)
        m_label->setString(text);
}

void MenuItemLabelImage::setTextColor(const engine::Color3B& color)
{
    if (m_label)
        setLetterColor(*m_label, color);
}

// The flag matters only while there is no disabled picture. One that exists, including a copy from
// an earlier call, is tinted white, which leaves its own colours unchanged.
void MenuItemLabelImage::updateSelectedFrame(bool greysDisabled)
{
    if (!getSelectedImage())
        setSelectedImage(copy(getNormalImage()));
    tint(getSelectedImage(), pressedGrey);

    if (getDisabledImage())
        return tint(getDisabledImage(), white);
    setDisabledImage(copy(getNormalImage()));
    tint(getDisabledImage(), greysDisabled ? disabledGrey : white);
}

void MenuItemLabelImage::selected()
{
    if (m_unchanging)
        return;
    MenuItemImage::selected();
    // A fixed scale rather than a factor, so repeated calls don't shrink the caption further.
    if (m_label)
        m_label->setScale(0.9f);
}

void MenuItemLabelImage::unselected()
{
    if (m_unchanging)
        return;
    MenuItemImage::unselected();
    if (m_label)
        m_label->setScale(1);
}
