/*
 * Takes the letter out of the mailbox, flies it across the window, writes its text and ends the
 * story. showLetter prepares the nodes and starts flyLetter, whose action sequence calls
 * onMoveToFarm after the first leg and letterShake after the last. onOpenLetter fills the paper
 * and adds the button that leads to willClose, which shrinks the layout and then calls close.
 * m_nLetterState makes second calls of showLetter and willClose harmless.
 */
#include "Game/Guides/CGuideStoryB.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/CGuideStatistics.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

using engine::CallFunction;
using engine::Delay;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::Sequence;
using engine::Size;

namespace
{
// Marks the label on the paper, by which onOpenLetter knows that the text is already there.
constexpr int letterTextTag = 100;

void moveTo(Node* node, Node* parent, const Point& place)
{
    // The old parent may hold the last reference, so without this one the node could be destroyed
    // between the two parents. Passing false keeps its running actions. The place is in the
    // coordinates of the new parent.
    const engine::Ref<Node> kept(node);
    node->removeFromParent(false);
    parent->addChild(node);
    node->setPosition(place);
}

/// Appears after a while.
template <class T> void appear(T* node, float delay, float seconds)
{
    // Transparent at once, so that it stays unseen during the delay. A delay of 1 and a fade of 1
    // make it fully visible after 2 seconds.
    node->setOpacity(0);
    node->runAction(Sequence::create({Delay::create(delay), engine::FadeIn::create(seconds)}));
}
}

// The letter leaves its mailbox

void CGuideStoryB::showLetter()
{
    if (m_nLetterState != InMailbox)
        return;
    const Size window = getWindow();
    const Point middle(window.width / 2, window.height / 2);
    Node* const letter = m_nodes.get("letter");
    const Node* const mailbox = m_nodes.get("mailBox");
    m_nLetterState = Flying;
    play("mail_idle");
    // Has to be read before the letter is shrunk to 0.15 below, because flyLetter takes it as the
    // full size to grow back to.
    const float scale = letter->getScale();
    m_pAnimationManager->stop();

    // The root now hangs directly on this node and stays in place when onMoveToFarm slides the
    // background away.
    moveTo(m_pRootNode, this, middle);
    letter->setVisible(true);
    for (const char* const page : {"story1", "story2"})
    {
        m_nodes.get(page)->setVisible(false);
        m_nodes.get(page)->setPosition(0, 0);
    }
    // The third page goes into the background instead, so it leaves the window together with the
    // sky.
    moveTo(m_nodes.get("story3"), m_pBackground, {0.475f * window.width, 0.5f * window.height});
    m_pPageView->setTouchEnabled(false);
    m_pNextButton->setVisible(false);

    const Size& size = mailbox->getContentSize();
    // A point 70 percent across and up the mailbox, so (70, 35) in one of 100 by 50. It goes
    // through world space because letter and mailbox need not share a parent, and it is taken
    // after the moves above since they can change where the mailbox lies.
    const Point slot = mailbox->convertToWorldSpace({0.7f * size.width, 0.7f * size.height});
    letter->setPosition(letter->getParent()->convertToNodeSpace(slot));
    letter->setScale(0.15f);
    // The first leg turns by 30 and so brings the letter upright. The next ones swing it to -30,
    // back to 0 and to -30 again, and the last leg turns it to exactly 0.
    letter->setRotation(-30);
    flyLetter(scale);
}

void CGuideStoryB::flyLetter(float scale)
{
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const float width = getWindow().width;
    const auto x = [=](float length) { return graphics->adjustedX(length); };
    const auto y = [=](float length) { return graphics->adjustedY(length); };
    // The turn is built by the caller and needs the same seconds as the leg, since a parallel
    // action lasts as long as its longest part.
    const auto fly = [=](float seconds, engine::IntervalAction* turn, float part, const Point& end,
                         const Point& control1, const Point& control2)
    {
        return Parallel::create({turn, engine::ScaleTo::create(seconds, part * scale),
                                 engine::BezierTo::create(seconds, control1, control2, end)});
    };
    const auto turn = [](float seconds, float degrees) { return engine::RotateBy::create(seconds, degrees); };
    m_nodes.get("letter")->runAction(Sequence::create(
        {fly(0.8f, turn(0.8f, 30), 0.35f, {20, 25}, {x(-20), y(50)}, {0.3f * width, y(30)}),
         CallFunction::create({this, &CGuideStoryB::onMoveToFarm}),
         fly(1, turn(1, -30), 0.55f, {-20, 15}, {-0.1f * width, y(20)}, {-0.35f * width, y(15)}),
         fly(1, turn(1, 30), 0.75f, {20, 10}, {0.1f * width, y(20)}, {0.4f * width, y(15)}),
         fly(1, turn(1, -30), 0.89f, {-10, 5}, {-0.1f * width, y(15)}, {-0.4f * width, y(10)}),
         fly(1, engine::RotateTo::create(1, 0), 1.05f, {0, 0}, {0.1f * width, y(10)}, {0.4f * width, y(5)}),
         engine::ScaleTo::create(0.5f, scale), CallFunction::create({this, &CGuideStoryB::letterShake})}));
}

/// To the player's first plot.
void CGuideStoryB::onMoveToFarm()
{
    constexpr int plot = 1;
    constexpr float seconds = 4;
    constexpr float farmHeight = -50;
    std::vector<AreaBase*> plots;
    CGameMapHelper::getAreasById(plot, plots);
    // Without such a plot the camera layer keeps its x and only moves to the fixed height, in the
    // same 4 seconds.
    if (!plots.empty())
        sceneMoveToNode(plots.front(), 0.5f, 0.5f, seconds, 0);
    else if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
        camera->runAction(engine::MoveTo::create(seconds, {camera->getPositionX(), farmHeight}));
    // Moves up by more than a window, so 384 for a height of 320, which carries the pages out of
    // sight. It is done long before the camera arrives.
    m_pBackground->runAction(engine::MoveBy::create(plots.empty() ? 1.4f : 0.8f, Point(0, 1.2f * getWindow().height)));
}

void CGuideStoryB::letterShake()
{
    // Called as the last step of the flight, so Shaking also means that the letter has landed.
    m_nLetterState = Shaking;
    play("mail_saodong");
}

// What it says

void CGuideStoryB::onOpenLetter()
{
    constexpr engine::Color3B ink{153, 51, 0};
    constexpr float textSize = 10;
    constexpr int buttonFontSize = 13;
    constexpr float buttonTextSize = 15;
    Node* const paper = m_nodes.get("mailPaper");
    if (paper->childByTag(letterTextTag))
        return;
    // If an earlier call got no label, nothing carries the tag and the paper is filled again.
    // Clearing it first prevents a second button on top of the old one.
    paper->removeAllChildren();
    const Size size = paper->getContentSize();
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    CFontManager* const fonts = CFontManager::shareFontManager();
    // The text box takes 80 percent of the paper each way. On a paper of 200 by 100 it is 160 by
    // 80, placed at (100, 40).
    if (engine::Label* const text = addCaption(
            paper, Zentik::localized("tutorial_letter"),
            {fonts->getBodyTextFont(false).fontFile, static_cast<int>(graphics->adjustedFontSize(textSize)), ink},
            {0.5f * size.width, 0.4f * size.height}, Size(0.8f * size.width, 0.8f * size.height)))
    {
        text->setHorizontalAlignment(engine::HorizontalAlignment::Left);
        text->setVerticalAlignment(engine::VerticalAlignment::Center);
        text->setTag(letterTextTag);
        appear(text, 1, 1);
    }

    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // Normal and selected state look alike, but each needs a sprite of its own because a node can
    // have only one parent.
    engine::MenuItemSprite* const ok = engine::MenuItemSprite::create(
        textures->spriteWithFrameNameSafe("button_green1.png"), textures->spriteWithFrameNameSafe("button_green1.png"),
        nullptr, {this, &CGuideStoryB::willClose});
    menuItemAddFontAndSelected("op_anim_letter_ok", fonts->getButtonFont(buttonFontSize).fontFile,
                               static_cast<int>(graphics->adjustedFontSize(buttonTextSize)), ok, true, false);
    // Starts to fade in at 2 seconds, just when the text above has finished.
    appear(ok, 2, 0.8f);
    engine::Menu* const menu = engine::Menu::create();
    menu->setAnchorPoint({0, 0});
    // In paper coordinates: the middle of the width, and 0.8 button heights above the lower edge,
    // so 40 for a button 50 high.
    menu->setPosition(0.5f * size.width, 0.8f * ok->getContentSize().height);
    menu->addChild(ok);
    paper->addChild(menu);
}

// The end

void CGuideStoryB::willClose(engine::Object*)
{
    constexpr float seconds = 0.4f;
    constexpr float pause = 0.1f;
    // A second press during the shrinking would otherwise run close twice.
    if (m_nLetterState == Gone)
        return;
    m_nLetterState = Gone;
    m_nodes.get("mailPaper")->runAction(engine::FadeOut::create(seconds));
    // Shrinks while the paper fades, both in 0.4 seconds; close follows at 0.5.
    m_pRootNode->runAction(Sequence::create({engine::ScaleTo::create(seconds, 0), Delay::create(pause),
                                             CallFunction::create({this, &CGuideStoryB::close})}));
}

void CGuideStoryB::close()
{
    // removeFromParent may drop the last other reference, so this one keeps the object alive until
    // the function returns.
    const engine::Ref<CGuideStoryB> self(this);
    removeFromParent();
    CGuideService::sharedInstance()->showIntroductionLayer();
    CGuideStatistics::trackEvent("op_end", CGuideService::instance()->getStoryType(), false, false);
}
