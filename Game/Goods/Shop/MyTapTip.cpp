/*
 * A bubble with a title, a message and an arrow, of which only the latest is current: create
 * removes the one before. The bubble is measured from its texts, and the texts are then placed
 * from its upper edge down. Others may enlarge it and put nodes inside before it is shown. On
 * entering, it shifts away from the right edge of the window and grows into view; it leaves at
 * once when its bubble is touched, or with an animation through removeTapTipsLayer.
 */
#include "Game/Goods/Shop/MyTapTip.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::Size;

namespace
{
constexpr float messageFontSize = 10;
constexpr float titleFontSize = 13;
constexpr float margin = 5;
constexpr float animationSeconds = 0.2f;

const Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

/// As drawn, wrapped at the box's width.
Size measure(const std::string& text, const CFontManager::fontConfig& font, float fontSize, const Size& box)
{
    constexpr float nothing = 0.0001f;
    const float size = graphics().adjustedFontSize(fontSize);
    const Size measured =
        getApp()->getUIContext()->getActualContentSize(text.c_str(), font.fontFile, static_cast<int>(size), box);
    // If measuring yields practically nothing, a label is built just for its size. That label has
    // no box, so its text isn't wrapped.
    return measured.width < nothing || measured.height < nothing
               ? Label::create(text, font.fontFile, size)->getContentSize()
               : measured;
}
}

MyTapTip* MyTapTip::create(const char* message, const char* title, engine::Object* creator)
{
    // The old tip goes before s_current is overwritten, since afterwards nothing here would lead
    // to it.
    if (s_current)
        s_current->removeFromParent();
    s_current = new MyTapTip(message, title, creator);
    return engine::autoreleased(s_current, s_current->init());
}

MyTapTip::MyTapTip(const char* message, const char* title, engine::Object* creator)
    : m_message(message ? message : ""), m_title(title ? title : ""), m_creator(creator)
{
}

MyTapTip::~MyTapTip()
{
    // An old tip that something still holds may die after the next was made, and must not clear
    // the pointer to that one.
    if (s_current == this)
        s_current = nullptr;
}

bool MyTapTip::init()
{
    // The order matters: the background step creates the parent of the labels and measures the
    // message, whose width the labels need.
    return Layer::init() && addTipsBackground() && addTipsMessage();
}

// How it looks

Size MyTapTip::calculateBgSize()
{
    constexpr float partOfWindow = 0.45f;
    constexpr float endless = 32000;
    CFontManager* const fonts = CFontManager::shareFontManager();
    const Size window = engine::Director::instance()->getWindowSize();
    // The message wraps at 45% of the window's width, 450 of 1000, and may be as high as it likes.
    // The result is kept as the width for the message label.
    m_messageSize =
        measure(m_message, fonts->getBodyTextFont(false), messageFontSize, {window.width * partOfWindow, endless});
    const Size title = measure(m_title, fonts->getDialogTitleFont(), titleFontSize,
                               {65535, 1.5f * graphics().adjustedFontSize(titleFontSize)});
    // Unscaled, a message of 200 by 40 and a title of 120 by 15 give a width of 200 + 20 = 220 and
    // a height of 40 + 15 + 5 + 15 = 75. placeTexts then uses one margin above the title and one
    // between the texts, which leaves two below the message.
    return {std::max(m_messageSize.width, title.width) + 2 * graphics().adjustedX(2 * margin),
            m_messageSize.height + title.height + graphics().adjustedScale(margin) + 3 * graphics().adjustedY(margin)};
}

bool MyTapTip::addTipsBackground()
{
    m_arrow = makeSprite("panelui_hints_arrow.png");
    m_background = engine::NineSliceSprite::createWithFrameName("panelui_taptips.png");
    if (!m_arrow || !m_background)
        return false;
    const Size bubble = calculateBgSize();
    const float arrowHeight = m_arrow->getContentSize().height;
    setContentSize({bubble.width, bubble.height + arrowHeight});
    // The anchor has to count: it puts the tip's position at the middle of its lower edge, where
    // the arrow points.
    setIgnoreAnchor(false);
    setAnchorPoint({0.5f, 0});
    m_arrow->setAnchorPoint({0.5f, 0});
    m_arrow->setPosition(bubble.width / 2, 0);
    // Drawn over the bubble, because refreshArrowDirection lets the two overlap.
    addChild(m_arrow, 1);
    m_background->setPreferredSize(bubble);
    m_background->setAnchorPoint({0.5f, 0});
    m_background->setPosition(bubble.width / 2, arrowHeight);
    addChild(m_background);
    return true;
}

bool MyTapTip::addTipsMessage()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // The width is fixed to the measured one, and the height of 0 leaves the number of lines open.
    m_messageLabel = Label::create(m_message, font.fontFile, graphics().adjustedFontSize(messageFontSize),
                                   {m_messageSize.width, 0}, engine::HorizontalAlignment::Center);
    m_titleLabel = Label::create(m_title, font.fontFile, graphics().adjustedFontSize(titleFontSize));
    if (!m_messageLabel || !m_titleLabel)
        return false;
    for (Label* const label : {m_messageLabel.get(), m_titleLabel.get()})
    {
        label->setColor(font.color);
        m_background->addChild(label);
    }
    m_titleLabel->setAnchorPoint({0.5f, 1});
    m_messageLabel->setAnchorPoint({0.5f, 0});
    placeTexts();
    return true;
}

void MyTapTip::placeTexts()
{
    const Size& bubble = m_background->getContentSize();
    const float top = bubble.height - graphics().adjustedY(margin);
    m_titleLabel->setPosition(bubble.width / 2, top);
    // The message is anchored at its lower edge, so its own height is taken off as well. In a
    // bubble 75 high with the sizes 15 and 40 and margins of 5, it stands at 70 - 15 - 5 - 40 =
    // 10.
    m_messageLabel->setPosition(bubble.width / 2, top - m_titleLabel->getContentSize().height -
                                                      graphics().adjustedScale(margin) -
                                                      m_messageLabel->getContentSize().height);
}

Size MyTapTip::getBGSize() const
{
    return m_background ? m_background->getContentSize() : Size();
}

void MyTapTip::setMessageFont(const CFontManager::fontConfig& font)
{
    if (!m_messageLabel)
        return;
    // Takes over only the font file and the colour, not the size. The bubble isn't measured again.
    m_messageLabel->setFontName(font.fontFile);
    m_messageLabel->setColor(font.color);
}

// What others add

void MyTapTip::addSprite(engine::Node* sprite, const engine::Point& position)
{
    sprite->setPosition(position);
    // As a child of the bubble the node moves with it, and its position counts from the bubble's
    // corner.
    m_background->addChild(sprite);
}

void MyTapTip::addBgWidth(float width)
{
    setContentSize({getContentSize().width + width, getContentSize().height});
    const Size& bubble = m_background->getContentSize();
    m_background->setPreferredSize({bubble.width + width, bubble.height});
    // Each part is centred in a parent that has become wider, so each moves by half: from 100 to
    // 130 the middle goes from 50 to 65. Nodes from addSprite stay where they are.
    for (engine::Node* const part :
         std::initializer_list<engine::Node*>{m_arrow, m_background, m_titleLabel, m_messageLabel})
        part->setPositionX(part->getPositionX() + width / 2);
}

void MyTapTip::addBgHeight(float height)
{
    setContentSize({getContentSize().width, getContentSize().height + height});
    const Size& bubble = m_background->getContentSize();
    m_background->setPreferredSize({bubble.width, bubble.height + height});
    placeTexts();
}

void MyTapTip::refreshArrowDirection(int direction)
{
    constexpr float overlap = 6.5f;
    const engine::Point tip = m_arrow->getPosition();
    // The bubble reaches a little into the arrow, so that no gap shows. An unscaled arrow 20 high
    // leaves 13.5 between its tip and the bubble.
    const float outside = m_arrow->getContentSize().height - graphics().adjustedScale(overlap);
    if (direction == ArrowBelow)
    {
        m_arrow->setRotation(0);
        m_background->setAnchorPoint({0.5f, 0});
        m_background->setPosition(tip.x, tip.y + outside);
    }
    else if (direction == ArrowAbove)
    {
        // The arrow turns about its anchor, which is its tip, so it keeps pointing at the same
        // spot while the bubble moves to the other side.
        m_arrow->setRotation(-180);
        m_background->setAnchorPoint({0.5f, 1});
        m_background->setPosition(getContentSize().width / 2, tip.y - outside);
    }
}

// How it comes and goes

void MyTapTip::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
    // Must be at full size here, as the world position of the right edge depends on the scale. The
    // 0 for the opening animation is set only after measuring.
    setScale(1);
    const float width = getContentSize().width;
    const float right = convertToWorldSpace({width, 0}).x;
    if (const float overflow = right - engine::Director::instance()->getWindowSize().width; overflow > 0 && width > 0)
    {
        // A tip 200 wide that ends at 1030 in a window of 1000 has 30 too much: the anchor goes
        // from 0.5 to 0.65, which moves the tip left by 30, and the arrow moves right by 30 to
        // stay at its point. Only the right edge is checked.
        setAnchorPoint({getAnchorPoint().x + overflow / width, getAnchorPoint().y});
        m_arrow->setPositionX(m_arrow->getPositionX() + overflow);
    }
    setScale(0);
    runAction(engine::Ease::create(engine::ScaleTo::create(animationSeconds, 1), engine::Curve::BackOut));
}

void MyTapTip::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

bool MyTapTip::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Tested in the bubble's own coordinates, so a touch on the arrow or beside the tip isn't
    // taken.
    if (!engine::Rect({}, getBGSize()).contains(m_background->convertTouchToNodeSpace(touch)))
        return false;
    // removeFromParent may drop the last reference, and the tip has to live until this method
    // returns.
    const engine::Ref<MyTapTip> keep(this);
    removeFromParent();
    return true;
}

void MyTapTip::removeTapTipsLayer(float)
{
    constexpr int closingTag = 1;
    // A closing that is already running goes on undisturbed; a second one would animate the same
    // scale and opacity.
    if (actionByTag(closingTag))
        return;
    // Growing and fading run together for 0.2 seconds, and only then does the tip leave its
    // parent.
    engine::Action* const closing =
        engine::Sequence::create({engine::Parallel::create({engine::ScaleTo::create(animationSeconds, 1.2f),
                                                            engine::FadeTo::create(animationSeconds, 0)}),
                                  engine::RemoveSelf::create()});
    closing->setTag(closingTag);
    runAction(closing);
}
