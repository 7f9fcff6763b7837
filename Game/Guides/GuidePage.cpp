/*
 * Builds the pages of illustrated guides and animates the hand that shows a tap on them. load()
 * comes first, because it gives the page the size by which the description is placed. The hand
 * functions start an action and return at once, so a page chains its steps through their
 * callbacks. show() gathers the finished pages, in the order given, into one navigation panel.
 */
#include "Game/Guides/GuidePage.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Guides/CGuideNavigationLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"

namespace GuidePage
{
engine::Node* load(engine::Layer* page, const char* layoutFile)
{
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBLayout(layoutFile, {});
    if (!layout)
        return nullptr;
    // Puts the layout's lower left corner on the page's, so that with equal sizes a point means
    // the same in both.
    layout->setAnchorPoint({0, 0});
    layout->setPosition(0, 0);
    page->addChild(layout);
    page->setContentSize(layout->getContentSize());
    return layout;
}

engine::Label* addDescription(engine::Layer* page, engine::Node* layout, const char* textKey, float x, float y)
{
    // The text gets the layout's width less 16 and half its height: a layout of 416 x 300 leaves a
    // box of 400 x 150.
    constexpr float margins = 16;
    const engine::Size& size = layout->getContentSize();
    engine::Label* const label =
        makeCaption(Zentik::localized(textKey), CFontManager::shareFontManager()->getBodyTextFont(false),
                    {size.width - margins, size.height / 2}, engine::HorizontalAlignment::Left);
    // The place comes from the page's size though the label hangs on the layout. The two agree
    // only once load() has sized the page.
    label->setPosition(page->getContentSize().width * x, page->getContentSize().height * y);
    layout->addChild(label);
    return label;
}

engine::Label* addText(engine::Node* box, const char* text, const engine::Color3B& color, const engine::Point& part,
                       int tag)
{
    // A null box is allowed, so the result of a failed lookup can be passed in directly.
    if (!box)
        return nullptr;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    font.color = color;
    const engine::Size& size = box->getContentSize();
    engine::Label* const label = makeCaption(text, font, size);
    // A part of (0.5, 0.25) in a box of 80 x 40 puts the label at (40, 10).
    label->setPosition(size.width * part.x, size.height * part.y);
    box->addChild(label, 0);
    if (tag)
        label->setTag(tag);
    return label;
}

float pictureScale()
{
    constexpr float dense = 2;
    // Both the content scale factor and the screen's own scale must be below 2 for the picture to
    // be halved; if either reaches 2, it keeps its full size.
    const bool isCoarse = engine::Director::instance()->getContentScaleFactor() < dense &&
                          getApp()->getGraphicsContext()->adjustedScale(1) < dense;
    return isCoarse ? 0.5f : 1;
}

engine::Point adjustedWay(float x, float y)
{
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    return {graphics->adjustedScale(x), graphics->adjustedScale(y)};
}

void press(engine::Node* hand, const engine::Callback<>& clicked)
{
    constexpr float seconds = 0.5f;
    constexpr float rate = 3;
    hand->setZOrder(1); // above what the page has added
    // The hand shrinks for half a second, reports the click at its smallest and grows back for
    // another half. A moveHand() started from the callback pauses for 0.5 seconds, just as long as
    // the hand needs to come up.
    hand->runAction(engine::Sequence::create(
        {engine::Ease::create(engine::ScaleTo::create(seconds, 0.8f), engine::Curve::In, rate),
         engine::CallFunction::create(clicked),
         engine::Ease::create(engine::ScaleTo::create(seconds, 1), engine::Curve::Out, rate)}));
}

void showClickWave(engine::Node* wave, const engine::Callback<>& done)
{
    constexpr float secondsPerFrame = 0.1f;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheet("Guide.plist");
    // Ends a wave that is still running, along with its callback if that has not been made yet, so
    // two waves never play on the node at once.
    wave->stopAllActions();
    wave->setVisible(true);
    engine::Array* const frames = engine::Array::create();
    for (const char* const name : {"noviceguide_wave0.png", "noviceguide_wave1.png", "noviceguide_wave2.png"})
        frames->addObject(textures->spriteWithFrameNameSafe(name)->getDisplayFrame());
    wave->runAction(engine::Sequence::create(
        {engine::Animate::create(frames, secondsPerFrame, true), engine::CallFunction::create(done)}));
}

void moveHand(engine::Node* hand, const engine::Point& target, const engine::Callback<>& done)
{
    constexpr float pause = 0.5f;
    constexpr float seconds = 0.3f;
    // The callback comes 0.8 seconds after the call: 0.5 of rest and 0.3 of travel.
    hand->runAction(engine::Sequence::create(
        {engine::Delay::create(pause), engine::MoveTo::create(seconds, target), engine::CallFunction::create(done)}));
}

void show(engine::Layer* parent, std::initializer_list<engine::Layer*> pages)
{
    // Without a parent no panel is made. With a parent the panel is added even if all pages were
    // null, and then its list of steps is empty.
    CGuideNavigationLayer* const panel = parent ? CGuideNavigationLayer::create() : nullptr;
    if (!panel)
        return;
    engine::Array* const steps = engine::Array::create();
    for (engine::Layer* const page : pages)
        if (page)
            steps->addObject(page);
    panel->setSteps(steps);
    parent->addChild(panel);
}
}
