/*
 * Shows a short text on a dark strip that unfolds, stays for five seconds, folds up and removes
 * itself. create refuses a second strip while m_pInstance is set; init builds the strip and starts
 * the sequence of actions that carries it to its end.
 */
#include "Game/Farm/Map/Roads/InfoCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/UI/Fx/FX.h"

namespace
{
constexpr float fadeSeconds = 0.3f;
constexpr float shownSeconds = 5;
constexpr float inset = 10;

engine::IntervalAction* scaleTo(float y)
{
    return engine::Ease::create(engine::ScaleTo::create(fadeSeconds, 1, y), engine::Curve::BackOut);
}
}

InfoCell* InfoCell::create(const char* text)
{
    if (m_pInstance || !text)
        return nullptr;
    auto* const cell = new InfoCell;
    return engine::autoreleased(cell, cell->init(text));
}

InfoCell::InfoCell()
{
    // The place is taken from construction to destruction, so a new strip has to wait until the
    // old object is gone, not just faded.
    m_pInstance = this;
}

InfoCell::~InfoCell()
{
    // Clears without comparing, which holds as long as create is the one place that makes cells.
    m_pInstance = nullptr;
}

bool InfoCell::init(const char* text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->enableStroke({0, 0, 0}, 0);
    engine::NineSliceSprite* const back = engine::NineSliceSprite::createWithFrameName("beautyshop_blackbase.png");
    if (!back)
        return false;
    const Zentik::CGraphicsContext* const graphics = Zentik::getEngine()->getGraphicsContext();
    // The strip is sized to its text, with 30 added to the width and 7 to the height before
    // adjusting.
    const engine::Size size(label->getContentSize().width + graphics->adjustedX(30),
                            label->getContentSize().height + graphics->adjustedScale(7));
    back->setPreferredSize(size);
    back->setInsetLeft(inset);
    back->setInsetRight(inset);
    back->setInsetTop(inset);
    back->setInsetBottom(inset);
    label->setPosition(size.width / 2, size.height / 2);
    back->addChild(label);
    addChild(back);

    // Begins flat; only the height is animated.
    setScaleY(0);
    // Works through the children, so it comes after they are added.
    FX::setRecursiveShaderOpacity(this, fadeSeconds, 255);
    // Takes 0.3 + 5 + 0.3 = 5.6 seconds. runFadeOut merely starts the fading, so folding up runs
    // beside it for the same 0.3 seconds, and removal comes when both are over.
    runAction(engine::Sequence::create({scaleTo(1), engine::Delay::create(shownSeconds),
                                        engine::CallFunction::create({this, &InfoCell::runFadeOut}), scaleTo(0),
                                        engine::CallFunction::create({this, &InfoCell::removeSelf})}));
    return true;
}

void InfoCell::runFadeOut()
{
    FX::setRecursiveShaderOpacity(this, fadeSeconds, 0);
}

void InfoCell::removeSelf()
{
    removeFromParent();
}
