/*
 * Tells a story in three pictures with a caption each, then hands over to the introduction layer.
 * onEnter starts the first picture; after that showNextPicture does every change, called either
 * when the layout's sequence for the current picture ends or when the player presses the button.
 * It fades the pictures, raises m_nStoryStep and schedules the matching afterStory method, which
 * brings the next caption or closes the story. m_nStoryStep ties it all together: it selects the
 * picture, the expected sequence and the next method.
 */
#include "Game/Guides/CGuideStoryC.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/CGuideStatistics.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string>

using engine::CallFunction;
using engine::Delay;
using engine::FadeTo;
using engine::Sequence;
using engine::Size;

namespace
{
// Also half a pulse of the button, which therefore takes 1.6 seconds to dim and brighten again.
constexpr float pictureSeconds = 0.8f;
constexpr float lastPictureSeconds = 1.2f;
constexpr float textSeconds = 0.5f;
}

CGuideStoryC* CGuideStoryC::create()
{
    return engine::make<CGuideStoryC>();
}

CGuideStoryC::~CGuideStoryC()
{
    // The manager can outlive this node and must not call it afterwards. It is null if init failed
    // early.
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
}

bool CGuideStoryC::init()
{
    engine::AnimationManager* animations = nullptr;
    m_pRootNode = getApp()->getLayoutManager()->loadCCBILayout("openinganim_2.ccbi", this, &animations, true);
    if (!Node::init() || !m_pRootNode || !animations)
        return false;
    const Size window = getWindow();
    const Size& size = m_pRootNode->getContentSize();
    // The larger ratio fills the window without borders and lets the other side run over. A layout
    // of 480 by 270 in a window of 480 by 320 is scaled by 1.185 and becomes about 569 wide.
    m_pRootNode->setScale(std::max(window.width / size.width, window.height / size.height));
    // Puts the origin in the middle of the window, so children are placed relative to the middle
    // and not to a corner.
    setPosition(window.width / 2, window.height / 2);
    addChild(m_pRootNode);
    m_pAnimationManager = animations;
    m_pAnimationManager->setDelegate(this);
    addNextButton();
    // getPicture finds the pictures by these tags and its result is used without a check, so a
    // layout lacking one is refused here.
    return m_pRootNode->childByTag(1) && m_pRootNode->childByTag(2) && m_pRootNode->childByTag(3);
}

void CGuideStoryC::addNextButton()
{
    constexpr int order = 100;
    constexpr uint8_t faint = 100;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheet("openinganim.plist");
    // Makes a new sprite with its own pulse on each call, one for each state of the button.
    const auto makePicture = [&]
    {
        engine::Sprite* const picture = textures->spriteWithFrameNameSafe("openinganim2_next.png");
        picture->runAction(engine::RepeatForever::create(
            Sequence::create({FadeTo::create(pictureSeconds, faint), FadeTo::create(pictureSeconds, 255)})));
        return picture;
    };
    m_pNextButton =
        engine::MenuItemSprite::create(makePicture(), makePicture(), nullptr, {this, &CGuideStoryC::onNextPage});
    // An anchor beyond the sprite sets it in from the menu's position, the upper right corner of
    // the window. A button of 60 by 40 ends 30 short of the right edge and 40 below the top.
    m_pNextButton->setAnchorPoint({1.5f, 2});
    m_pMenu = engine::Menu::create();
    m_pMenu->addChild(m_pNextButton);
    m_pMenu->setPosition(getWindow().width / 2, getWindow().height / 2);
    addChild(m_pMenu, order);
}

void CGuideStoryC::onEnter()
{
    Node::onEnter();
    // Set before anything plays, because the end of a sequence is compared with it. Starting at 1
    // also lets the story run again when the node enters anew.
    m_nStoryStep = 1;
    play("story1");
    showTutorText(1);
    // onExit takes back both this and the hiding of the HUD.
    startTouches(this, true);
    GameUtil::gShowHUDLayer(false);
    CGuideStatistics::trackEvent("start_op", CGuideService::instance()->getStoryType(), false, false);
}

void CGuideStoryC::onExit()
{
    Node::onExit();
    stopTouches(this);
    GameUtil::gShowHUDLayer(true);
}

// The pictures

engine::Node* CGuideStoryC::getPicture() const
{
    // Meant for steps 1 to 3. While the story closes the step is 4, which belongs to no picture.
    return m_pRootNode->childByTag(m_nStoryStep);
}

void CGuideStoryC::play(const char* sequence)
{
    m_pAnimationManager->runAnimationsForSequenceNamed(sequence);
}

void CGuideStoryC::showTutorText(int picture)
{
    constexpr engine::Color3B white{255, 255, 255};
    constexpr engine::Color3B black{0, 0, 0};
    if (m_pTutorText)
        m_pTutorText->removeFromParent();
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const char* const text = Zentik::localized(("new_tutorial_pic" + std::to_string(picture)).c_str());
    const Size room(0.9f * getWindow().width, graphics->adjustedY(100));
    Size size = getApp()->getUIContext()->getActualContentSize(text, font.fontFile, font.size, room);
    size = {size.width + graphics->adjustedX(0.5f), size.height + graphics->adjustedY(0.5f)};
    // Measured from the middle of the window, so -0.5 window heights is the lower edge. A text 40
    // high in a window of 320 gets y = 60 - 160 = -100, which is 60 above that edge.
    m_pTutorText = addCaption(this, text, {font.fontFile, font.size, white},
                              {0, 1.5f * size.height - 0.5f * getWindow().height}, size);
    if (!m_pTutorText)
        return;
    m_pTutorText->enableStroke(black, graphics->adjustedScale(1));
    addStrip(*m_pTutorText);
    m_pTutorText->setOpacity(0);
    m_pTutorText->runAction(engine::FadeIn::create(textSeconds));
}

void CGuideStoryC::fadeText()
{
    if (!m_pTutorText)
        return;
    // Stops a fade-in that may still be running and would work against the fade-out.
    m_pTutorText->stopAllActions();
    m_pTutorText->runAction(engine::FadeOut::create(textSeconds));
}

void CGuideStoryC::completedAnimationSequenceNamed(const char* name)
{
    // Longer than the 0.5 seconds in which the old caption fades, so it is gone when showTutorText
    // replaces it, and shorter than the 0.8 of the picture.
    constexpr float secondsToText = 0.6f;
    // A sequence that still ran when the player went on has nothing more to say.
    if (name != "story" + std::to_string(m_nStoryStep))
        return;
    fadeText();
    showNextPicture(pictureSeconds, secondsToText);
}

void CGuideStoryC::onNextPage(engine::Object*)
{
    if (m_pTutorText)
    {
        // A fade still running would make the hidden caption visible again.
        m_pTutorText->stopAllActions();
        m_pTutorText->setOpacity(0);
    }
    showNextPicture(0, 0);
}

void CGuideStoryC::showNextPicture(float seconds, float secondsToText)
{
    // The story is already closing. Going on would raise the step to 5 and read next[3], past the
    // end of the table.
    if (m_nStoryStep > pictureCount)
        return;
    const bool isLast = m_nStoryStep == pictureCount;
    // Must come before the step is raised, as getPicture still has to return the old picture. The
    // last one takes its full 1.2 seconds even when the button is pressed.
    FX::setRecursiveShaderOpacity(getPicture(), isLast ? lastPictureSeconds : seconds, 0);
    ++m_nStoryStep;
    if (isLast)
        m_pNextButton->setVisible(false);
    else
    {
        getPicture()->setVisible(true);
        // Starts from transparent, so that the fade to 255 has something to show.
        FX::setRecursiveShaderOpacity(getPicture(), 0, 0);
        FX::setRecursiveShaderOpacity(getPicture(), seconds, 255);
    }
    // The second sequence starts together with its picture, while the third waits for afterStory2.
    if (m_nStoryStep == 2)
        play("story2");

    // The step is already raised and runs from 2 to 4 here. Leaving picture 1 gives next[0],
    // leaving picture 3 gives next[2], which closes the story.
    constexpr void (CGuideStoryC::*next[])() = {&CGuideStoryC::afterStory1, &CGuideStoryC::afterStory2,
                                                &CGuideStoryC::afterStory3};
    // Drops a method still waiting from the step before. With two quick presses afterStory1 would
    // otherwise put caption 2 under picture 3.
    stopAllActions();
    runAction(Sequence::create({Delay::create(isLast ? lastPictureSeconds : secondsToText),
                                CallFunction::create({this, next[m_nStoryStep - 2]})}));
}

void CGuideStoryC::afterStory1()
{
    showTutorText(2);
}

void CGuideStoryC::afterStory2()
{
    play("story3");
    showTutorText(3);
}

void CGuideStoryC::afterStory3()
{
    close();
}

// The end

void CGuideStoryC::willClose(engine::Object*)
{
    constexpr float seconds = 0.3f;
    runAction(
        Sequence::create({engine::ScaleTo::create(seconds, 0), CallFunction::create({this, &CGuideStoryC::close})}));
}

void CGuideStoryC::close()
{
    // Keeps the object alive to the end of the function, since leaving the parent may release it.
    const engine::Ref<CGuideStoryC> self(this);
    CGuideStatistics::trackEvent("op_end", CGuideService::instance()->getStoryType(), false, false);
    removeFromParent();
    CGuideService::sharedInstance()->showIntroductionLayer();
}
