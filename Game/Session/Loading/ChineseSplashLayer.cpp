/*
 * Shows a full-window notice at the start of the game, fades it out and then tells the delegate.
 * show() builds the content, notes the time and schedules a check that runs until the notice has
 * been up long enough. That check stops itself and starts the fade, at whose end the delegate is
 * called. The content is found again by its tag.
 */
#include "Game/Session/Loading/ChineseSplashLayer.h"

#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Text/CFontManager.h"

namespace
{
constexpr int contentTag = 88665522;

// Centres a line horizontally. The height is a share of the window's, counted from its lower edge;
// an anchorY of 0.5 puts the middle of the line there, and 0 its bottom.
engine::Label* makeLine(const char* text, float fontSize, float anchorY, float height, const engine::Color3B& color)
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    engine::Label* const line = engine::Label::create(text, fonts->getBodyTextFont(true).fontFile,
                                                      static_cast<float>(fonts->getFontSize(fontSize)));
    const engine::Size window = engine::Director::instance()->getWindowSize();
    line->setAnchorPoint({0.5f, anchorY});
    line->setPosition(window.width / 2, window.height * height);
    line->setColor(color);
    return line;
}
}

ChineseSplashLayer* ChineseSplashLayer::create()
{
    auto* const splash = new ChineseSplashLayer;
    return engine::autoreleased(splash, splash->init());
}

void ChineseSplashLayer::show()
{
    m_shownAt = getServerSeconds();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    engine::Layer* const content = engine::Layer::create();
    content->setContentSize(window);
    // Makes the anchor count, so that the position below is that of the content's middle.
    content->setIgnoreAnchor(false);
    content->setAnchorPoint({0.5f, 0.5f});
    content->setPosition(window.width / 2, window.height / 2);

    // It covers the window even where a part of it is cut off.
    constexpr float usedPart = 0.85f;
    engine::Sprite* const picture = getApp()->getTextureManager()->spriteWithFileNameSafe("chinaInfo.png");
    const engine::Size size = picture->getContentSize();
    picture->setPosition(window.width / 2, window.height / 2);
    // The larger ratio fills the window in both directions, and dividing by the used part lets the
    // middle 85 percent suffice. A 500 x 500 picture in a 1000 x 500 window gets max(2, 1) / 0.85,
    // about 2.35, and is some 1176 wide.
    picture->setScale(std::max(window.width / size.width, window.height / size.height) / usedPart);
    content->addChild(picture);

    const engine::Color3B advice{143, 137, 122};
    const engine::Color3B publication{184, 201, 200};
    content->addChild(makeLine("抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。", 12, 0.5f, 0.33f, advice),
                      16);
    content->addChild(makeLine("适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。", 12, 0.5f, 0.28f, advice),
                      17);
    content->addChild(makeLine(PUBLICATION_LINE, 9, 0, 0.13f, publication), 16);
    content->addChild(makeLine(APPROVAL_LINE, 9, 0, 0.07f, publication), 17);
    addChild(content, BIGGER_ZORDER + 1, contentTag);
    schedule({this, &ChineseSplashLayer::removeChinaInfo});
}

void ChineseSplashLayer::removeChinaInfo(float)
{
    constexpr int secondsShown = 3;
    constexpr float fadeSeconds = 0.5f;
    // Both times are cut to whole seconds, so the wait may be shorter than three: shown at 10.9
    // and checked at 13.0 counts as 13 - 10 = 3.
    if (getServerSeconds() - m_shownAt < secondsShown)
        return;
    // Stops the check before the fade starts; otherwise the next call would start another one.
    unschedule({this, &ChineseSplashLayer::removeChinaInfo});
    engine::Node* const content = childByTag(contentTag);
    if (!content)
        return;
    FadeToEx* const fade = FadeToEx::create(fadeSeconds, 0);
    fade->setStartOpacity(255); // the layer has no opacity of its own
    // The delegate hears of it about a second after the fade begins, half for fading and half for
    // the pause. The content is hidden and remains a child of this layer.
    content->runAction(
        engine::Sequence::create({fade, engine::Delay::create(fadeSeconds), engine::Hide::create(),
                                  engine::CallFunction::create({this, &ChineseSplashLayer::onChinaInfoRemoved})}));
}

void ChineseSplashLayer::onChinaInfoRemoved()
{
    if (m_delegate)
        m_delegate->onSplashDismiss();
}
