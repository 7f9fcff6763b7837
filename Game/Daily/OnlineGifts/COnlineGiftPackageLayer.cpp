/*
 * Shows the gift box on the HUD, with a countdown below it, and turns a tap on it into a request
 * for the claim panel. Loading the layout fills m_box through onAssignCCBMemberVariable, and the
 * countdown label is made by code on the first text. While on stage the box is the controller's
 * delegate, which sends it texts, the ready signal and the order to close. Its look follows named
 * animation sequences, and the end of one can start the next.
 */
#include "Game/Daily/OnlineGifts/COnlineGiftPackageLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/GestureRecognizer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/CHUDLayoutManager.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/CFontManager.h"

#include <string_view>

COnlineGiftPackageLayer* COnlineGiftPackageLayer::create(const engine::Point& position)
{
    return engine::make<COnlineGiftPackageLayer>(position);
}

bool COnlineGiftPackageLayer::init(const engine::Point& position)
{
    if (!Layer::init() || !loadCCB(position))
        return false;
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

bool COnlineGiftPackageLayer::loadCCB(const engine::Point& position)
{
    engine::AnimationManager* animations = nullptr;
    engine::Node* const panel =
        getApp()->getLayoutManager()->loadCCBILayout("HUDpanelui_gifbox.ccbi", this, &animations);
    if (!panel || !animations)
        return false;
    m_animations = animations;
    if (m_box)
    {
        // The layout's own scale, which setGrown multiplies, so that repeated presses don't add
        // up.
        m_boxScale = {m_box->getScaleX(), m_box->getScaleY()};
        panel->setAnchorPoint({0.5f, 0.5f});
    }
    panel->setPosition(position);
    addChild(panel);
    m_panel = panel;
    // Creates the label now, before the first tick brings a real time.
    setCountingDown("00:00");
    return true;
}

bool COnlineGiftPackageLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    if (std::string_view(name) != "boxSprite")
        return false;
    takeMember(m_box, node, name);
    return true;
}

void COnlineGiftPackageLayer::onEnter()
{
    Layer::onEnter();
    // Both registrations are undone in onExit, so that neither the animation manager nor the
    // controller calls a box that has left the stage. The countdown itself isn't started here; the
    // controller's scheduleUpdate does that.
    m_animations->setDelegate(this);
    COnlineGiftPackageController* const gifts = COnlineGiftPackageController::getInstance();
    gifts->setOnlineGiftPackageUIDelegate(this);
    if (gifts->isPrepared())
        setGetRewardStatus();
}

void COnlineGiftPackageLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    COnlineGiftPackageController::getInstance()->setOnlineGiftPackageUIDelegate(nullptr);
    Layer::onExit();
}

// Its looks

void COnlineGiftPackageLayer::setBoxStatus(const char* sequence)
{
    m_isOpening = std::string_view(sequence) == "open";
    m_animations->runAnimationsForSequenceNamed(sequence);
    // The time is shown only in "stay"; in "open" and "wait" there is nothing to count.
    if (m_countDown)
        m_countDown->setVisible(std::string_view(sequence) == "stay");
}

void COnlineGiftPackageLayer::setCountingDown(const char* text)
{
    constexpr int inFront = 100;
    if (m_countDown)
        return m_countDown->setString(text);
    // The label is placed beside the box under the same parent, so without either there is nowhere
    // to put it, and a later call tries again.
    if (!m_box || !m_box->getParent())
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor({255, 255, 255});
    label->enableStroke({50, 50, 50}, 1);
    label->setAnchorPoint({0, 0.5f});
    // The box's lower edge in its parent: at y 50, with height 80 and anchor 0.5, it is 50 - 40 =
    // 10.
    const float bottom = m_box->getPositionY() - m_box->getContentSize().height * m_box->getAnchorPoint().y;
    // The label is anchored at its left edge, so half its width is taken off to centre it: with
    // the box at x 100 and a text 40 wide it runs from 80 to 120. Later texts only replace the
    // string and keep this left edge.
    label->setPosition(m_box->getPositionX() - label->getContentSize().width / 2, bottom);
    m_box->getParent()->addChild(label, inFront);
    m_countDown = label;
}

void COnlineGiftPackageLayer::setGetRewardStatus()
{
    // Leaves a running "open" alone, since its end shows the claim panel and switches to "wait"
    // anyway.
    if (!m_isOpening)
        setBoxStatus("wait");
}

void COnlineGiftPackageLayer::completedAnimationSequenceNamed(const char* name)
{
    // "wait" is started again each time it ends, so it loops until another sequence replaces it.
    const std::string_view sequence = name;
    if (sequence == "open")
    {
        setBoxStatus("wait");
        GameScene::sharedInstance()->showGettingOnlineGiftPackageLayer();
    }
    else if (sequence == "wait")
        m_animations->runAnimationsForSequenceNamed("wait");
}

void COnlineGiftPackageLayer::close()
{
    // Removing the panel and the layer may drop the last reference to this object; this one keeps
    // it alive until the method ends.
    const engine::Ref<engine::Object> self(this);
    if (HUDLayer* const hud = hudOnScreen())
        hud->getLayoutManager()->removeHUDItem(m_panel);
    removeFromParent();
}

void COnlineGiftPackageLayer::showGettingOnlineGiftpackageLayer()
{
    GameScene::sharedInstance()->showGettingOnlineGiftPackageLayer();
    if (COnlineGiftPackageController::getInstance()->isPrepared())
        setBoxStatus("open");
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}

// Touches

bool COnlineGiftPackageLayer::isOnBox(engine::Touch* touch) const
{
    return defaultTouchFunc(m_box, touch->getLocation());
}

void COnlineGiftPackageLayer::setGrown(bool isGrown)
{
    constexpr float growth = 1.2f;
    const engine::Point scale = m_boxScale * (isGrown ? growth : 1);
    m_box->setScaleX(scale.x);
    m_box->setScaleY(scale.y);
}

bool COnlineGiftPackageLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    GameScene* const farm = GameScene::sharedInstance();
    // A press is taken only with the HUD panel on show, no guide running, a map loaded and the
    // scene not in its interaction state.
    if (!m_panel || !m_panel->isOnShow() || CGuideService::sharedInstance()->isInGuideMode() ||
        !farm->getGameMapLayer() || farm->getIsSceneInteractionState() || !isOnBox(touch))
        return false;
    setGrown(true);
    return true;
}

void COnlineGiftPackageLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // Sliding off the box shrinks it again and sliding back grows it, which shows whether letting
    // go would count as a tap.
    setGrown(isOnBox(touch));
}

void COnlineGiftPackageLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Tested while the box still has its pressed size, before it shrinks back.
    const bool isTapped = isOnBox(touch);
    setGrown(false);
    if (isTapped)
        showGettingOnlineGiftpackageLayer();
}

void COnlineGiftPackageLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // A cancelled touch never opens the panel, but the size has to be put back.
    setGrown(false);
}
