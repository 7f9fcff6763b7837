#include "Game/UI/Tip/TapTips.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Size;

namespace
{
constexpr int touchPriority = -229;
constexpr int closingTag = 1;
constexpr float shownSeconds = 3;
constexpr float animationSeconds = 0.2f;

engine::Weak<TapTips> currentTip;

float textSize()
{
    return Zentik::getEngine()->getGraphicsContext()->adjustedFontSize(10);
}
}

TapTips* TapTips::create(engine::Node* icon, const char* text)
{
    if (currentTip)
        currentTip->removeFromParent();
    auto* const tip = new TapTips(icon, text);
    currentTip = tip;
    return engine::autoreleased(tip, tip->init());
}

TapTips::TapTips(engine::Node* icon, const char* text) : m_text(text ? text : ""), m_icon(icon) {}

TapTips::~TapTips() = default;

bool TapTips::init()
{
    if (!Layer::init() || !addTipsBackground() || !addTipsMessage())
        return false;
    if (m_icon)
        addChild(m_icon);
    scheduleOnce({this, &TapTips::removeTapTipsLayer}, shownSeconds);
    return true;
}

Size TapTips::calculateTipsSize()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const Size text = engine::Label::measure(m_text, font.fontFile, textSize());
    const Size icon = m_icon ? Size(m_icon->getContentSize().width * m_icon->getScaleX(),
                                    m_icon->getContentSize().height * m_icon->getScaleY())
                             : Size();
    const float gap = m_icon ? adjusted(10) : 0;
    return {gap + text.width + icon.width + 2 * adjusted(6),
            m_arrow->getContentSize().height + std::max(text.height, icon.height) + 2 * adjusted(6)};
}

bool TapTips::addTipsBackground()
{
    m_arrow = Zentik::getEngine()->getTextureManager()->spriteWithFrameNameSafe("panelui_tips0.png");
    m_body = engine::NineSliceSprite::createWithFrameName("panelui_taptips.png");
    if (!m_arrow || !m_body)
        return false;
    const Size size = calculateTipsSize();
    setContentSize(size);
    setIgnoreAnchor(false);
    setAnchorPoint({0.5f, 0});

    const float arrowHeight = m_arrow->getContentSize().height;
    const float bodyHeight = size.height - arrowHeight;
    m_arrow->setRotation(-90);
    m_arrow->setPosition(size.width / 2, adjusted(12));
    addChild(m_arrow, 1);
    m_body->setAnchorPoint({0.5f, 0.5f});
    m_body->setContentSize({size.width, bodyHeight});
    m_body->setPosition(size.width / 2, bodyHeight / 2 + arrowHeight);
    addChild(m_body);
    return true;
}

bool TapTips::addTipsMessage()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    engine::Label* const label = engine::Label::create(m_text, font.fontFile, textSize());
    float x = adjusted(6) * 0.6f;
    const float y = m_arrow->getContentSize().height + m_body->getContentSize().height * 0.57f;
    if (m_icon)
    {
        const float half = m_icon->getContentSize().width * m_icon->getScaleX() / 2;
        m_icon->setPosition(x + half, y);
        x += 2 * half + adjusted(10);
    }
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(x, y);
    label->setColor(font.color);
    addChild(label, 1);
    m_label = label;
    return true;
}

void TapTips::setMessageFont(const CFontManager::fontConfig& font)
{
    if (!m_label)
        return;
    m_label->setFontName(font.fontFile);
    m_label->setColor(font.color);
}

bool TapTips::addMaskLayer()
{
    addChild(MaskLayer::node({0, 0, 0, 0}));
    return true;
}

void TapTips::onEnter()
{
    Layer::onEnter();
    engine::Director::instance()->getTouchDispatcher()->addTargetedDelegate(this, touchPriority, false);
    appearWithAnimation();
}

void TapTips::onExit()
{
    engine::Director::instance()->getTouchDispatcher()->removeDelegate(this);
    Layer::onExit();
}

void TapTips::appearWithAnimation()
{
    setScale(0);
    runAction(engine::Ease::create(engine::ScaleTo::create(animationSeconds, 1), engine::Curve::BackOut));
}

bool TapTips::isTouchInEmptyArea(engine::Touch* touch)
{
    return engine::Rect({}, getContentSize()).contains(convertTouchToNodeSpace(touch));
}

bool TapTips::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_isTouchMoved = false;
    return !isTouchInEmptyArea(touch);
}

void TapTips::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isTouchMoved = true;
}

void TapTips::ccTouchEnded(engine::Touch*, engine::Event*)
{
    if (!m_isTouchMoved)
        removeTapTipsLayer();
}

void TapTips::removeTapTipsLayer(float)
{
    if (actionByTag(closingTag))
        return;
    unscheduleAll();
    engine::Action* const closing =
        engine::Sequence::create({engine::Parallel::create({engine::ScaleTo::create(animationSeconds, 1.2f),
                                                            engine::FadeTo::create(animationSeconds, 128)}),
                                  engine::CallFunction::create({this, &TapTips::doRemoveInstance})});
    closing->setTag(closingTag);
    runAction(closing);
}

void TapTips::doRemoveInstance()
{
    removeFromParent();
}
