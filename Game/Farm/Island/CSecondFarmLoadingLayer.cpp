/*
 * Builds and runs the screen that is shown while the second farm loads. init() loads the layout,
 * whose named nodes come in through onAssignCCBMemberVariable(), then adds the labels and splits
 * the tips. While loading, the inherited loader drives the bar, the texts and the tips through the
 * overrides. When all steps are done, a short timer leads to onLoadingCompleted(), which closes
 * the load, displays the game and starts the fade, and leave() finally takes the screen off the
 * stage.
 */
#include "Game/Farm/Island/CSecondFarmLoadingLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/Loading/LoadingPictures.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/CFontManager.h"
#include "Library/Util/Text.h"

#include <cmath>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using Zentik::localized;

namespace
{
// These numbers must match the tags in the layout file. The text box and the bar are looked up
// below the texts node, not below the root.
enum Tag
{
    TagTexts = 1,
    TagTextBox = 2,
    TagBar = 3
};

/// A downloaded one, or the one that ships.
const char* locate(const char* file)
{
    return getApp()->getResourceManager()->resolveResourcePathForDevice("sf_loading", file);
}

Label* addText(Node* parent, float anchor, const Point& place, const Size& box = {})
{
    constexpr float fontSize = 13;
    using engine::HorizontalAlignment;
    // The alignment follows the anchor, so that a text grows away from its fixed end: 0 keeps the
    // left end in place, 1 the right end, and another value such as 0.5 the middle.
    const HorizontalAlignment alignment = anchor == 0   ? HorizontalAlignment::Left
                                          : anchor == 1 ? HorizontalAlignment::Right
                                                        : HorizontalAlignment::Center;
    Label* const label = Label::create("", CFontManager::shareFontManager()->getBodyTextFont(true).fontFile,
                                       getApp()->getGraphicsContext()->adjustedFontSize(fontSize), box, alignment,
                                       engine::VerticalAlignment::Center);
    label->setAnchorPoint({anchor, 0.5f});
    label->setPosition(place);
    parent->addChild(label);
    return label;
}

}

// Null is passed on to the controller, which then leaves the present scene alone.
engine::Scene* CSecondFarmLoadingLayer::scene()
{
    CSecondFarmLoadingLayer* const layer = create();
    if (!layer)
        return nullptr;
    engine::Scene* const scene = engine::Scene::create();
    scene->addChild(layer);
    return scene;
}

CSecondFarmLoadingLayer* CSecondFarmLoadingLayer::create()
{
    return engine::make<CSecondFarmLoadingLayer>();
}

CSecondFarmLoadingLayer::CSecondFarmLoadingLayer()
{
    m_isLightLoad = true;
}

CSecondFarmLoadingLayer::~CSecondFarmLoadingLayer() = default;

bool CSecondFarmLoadingLayer::init()
{
    constexpr int behind = -1;
    if (!GameSceneLoader::init())
        return false;
    m_scriptLoaderKind = 2;
    if (!addLayout())
        return false;

    // The layout is already a child at the default order, so the mask needs a negative one to lie
    // beneath it.
    addChild(MaskLayer::node({0, 0, 0, 0}), behind);
    const char* const usualTips =
        "Complete helicopter orders to collect develop points.#Watch out! More powerful machines are coming!";
    // One localized string holds all tips, parted by "#". The usual text, for instance, gives two
    // tips.
    Zentik::stringSplit(getApp()->getLocalizationManager()->getString("sf_loading_tips", usualTips), "#", m_tips);
    return true;
}

// Needs the texts node, the text box and the bar, and returns false without one of them, before
// the layout is added to the layer. The background and the tip node may be missing.
bool CSecondFarmLoadingLayer::addLayout()
{
    getApp()->getTextureManager()->loadTextureSheet(locate("loading_island.plist"));
    engine::AnimationManager* animations = nullptr;
    // Passing this layer lets the loader hand over the named nodes, so m_background and m_tipNode
    // are filled, if the layout has them, before they are used below.
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(locate("loading_island.ccbi"), this, &animations, true);
    Node* const texts = root ? root->childByTag(TagTexts) : nullptr;
    const Node* const textBox = texts ? texts->childByTag(TagTextBox) : nullptr;
    if (!textBox || !texts->childByTag(TagBar))
        return false;
    const Size window = engine::Director::instance()->getWindowSize();
    // With the anchor ignored, the position would set the root's lower left corner instead of its
    // anchor point, and the layout would be off centre.
    root->setIgnoreAnchor(false);
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    m_animations = animations;
    if (m_background)
        m_background->setPreferredSize(window);

    // It grows from its left end.
    m_bar = texts->childByTag(TagBar);
    // Moving the anchor from the middle to the left end would shift the bar right by half its
    // width, which the next line takes back. A bar 200 wide at x 300 spans 200 to 400; with the
    // left anchor it needs x 200 to span the same.
    m_bar->setAnchorPoint({0, 0.5f});
    m_bar->setPositionX(m_bar->getPositionX() - m_bar->getContentSize().width / 2);
    setProgress(0);
    addLabels(*textBox);
    return true;
}

// Runs after the root has been placed and added, because the conversion through world space
// depends on the positions of all parents. The loading text and the percentage become children of
// the layer itself, and the tip a child of its own node.
void CSecondFarmLoadingLayer::addLabels(const Node& textBox)
{
    const float margin = getApp()->getGraphicsContext()->adjustedScale(10);
    const Size& box = textBox.getContentSize();
    // Turns a point at half the box's height into the layer's coordinates: x 0 gives the left edge
    // and the box's width the right edge.
    const auto place = [&](float x) { return convertToNodeSpace(textBox.convertToWorldSpace({x, box.height / 2})); };
    m_textPlace = place(0) + Point(margin, 0);
    m_text = addText(this, 0, m_textPlace);
    m_percentage = addText(this, 1, place(box.width) - Point(margin, 0));
    if (!m_tipNode)
        return;
    const Size& tipBox = m_tipNode->getContentSize();
    m_tip = addText(m_tipNode.get(), 0.5f, {tipBox.width / 2, tipBox.height / 2}, tipBox);
    m_tip->setColor({0, 94, 180});
}

// True tells that the name was taken. Other names are declined, and a name changed in the layout
// leaves its member null.
bool CSecondFarmLoadingLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    const std::string_view member = name;
    if (member == "bgImg")
        takeMember(m_background, node, name);
    else if (member == "progressBar")
        takeMember(m_progressBar, node, name);
    else if (member == "tipNode")
        takeMember(m_tipNode, node, name);
    else
        return false;
    return true;
}

// What the player reads

void CSecondFarmLoadingLayer::setProgress(float fraction)
{
    // The fraction runs from 0 for an empty bar to 1 for a full one. At 0.25 a bar 200 wide shows
    // 50, starting at the left end that addLayout() fixed.
    m_bar->setScaleX(fraction);
}

void CSecondFarmLoadingLayer::setProgressText(const char* text)
{
    m_percentage->setString(text);
}

void CSecondFarmLoadingLayer::setLoadingText(const char* text)
{
    m_text->setString(text);
}

// Hides or shows only the percentage. The bar stays as it is.
void CSecondFarmLoadingLayer::showProgress(bool visible)
{
    m_percentage->setVisible(visible);
}

// Centres the text in the window, or puts it back at the place that addLabels() stored. In a
// window 960 wide, the centred text has its middle at x 480. The height is the same in both cases.
void CSecondFarmLoadingLayer::repositionLabel(bool centred)
{
    const float middle = engine::Director::instance()->getWindowSize().width / 2;
    m_text->setAnchorPoint({centred ? 0.5f : 0.f, 0.5f});
    m_text->setPosition(centred ? middle : m_textPlace.x, m_textPlace.y);
}

// Picks a tip at random, and the same one may come twice in a row. Without a tip node there is no
// label and nothing happens; without tips the label is emptied. The cast to an unsigned type comes
// before the remainder, so even a negative number gives a valid index: with three tips, 7 gives
// index 1.
void CSecondFarmLoadingLayer::showTip()
{
    if (m_tip)
        m_tip->setString(m_tips.empty() ? ""
                                        : m_tips[static_cast<size_t>(engine::Random::next()) % m_tips.size()].c_str());
}

// On stage

void CSecondFarmLoadingLayer::onEnter()
{
    engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    getApp()->getAudioService()->stop();
    // Set here and taken back in onExit(), so that the manager doesn't report to a layer that has
    // left the stage.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("go");
    LoadingScreen::onEnter();
}

void CSecondFarmLoadingLayer::onExit()
{
    engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    m_animations->setDelegate(nullptr);
    LoadingScreen::onExit();
}

// The base class goes first, so that the text for this one kind of step isn't overwritten by what
// the base shows.
void CSecondFarmLoadingLayer::onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count)
{
    LoadingScreen::onStartLoadStep(step, type, count);
    if (type == LOADSTEP_WaitPostReturn)
        showText("loading_checking_update");
}

// The farm

void CSecondFarmLoadingLayer::updateLoadingProgress(int done, int total)
{
    constexpr float delay = 0.1f;
    // The completion runs from the scheduler 0.1 seconds later, not inside the loader's own call.
    // The layer must therefore still be on stage by then.
    if (done == total)
        scheduleOnce({this, &CSecondFarmLoadingLayer::onLoadingCompleted}, delay);
}

void CSecondFarmLoadingLayer::onLoadingCompleted(float)
{
    // The load is closed and the game displayed while the screen still covers them. Only then does
    // the screen begin to fade.
    controllers()->getSecondFarmController()->closeLoading();
    startDisplayGame();
    fadeOutToExit();
}

// The fade and the growth start together. The fade ends after 0.5 seconds and the growth after
// 0.6, so the screen is already invisible when the sequence calls leave(). Making the fade longer
// than the growth would cut it off.
void CSecondFarmLoadingLayer::fadeOutToExit()
{
    constexpr float fadeSeconds = 0.5f;
    constexpr float growSeconds = 0.6f;
    constexpr float growth = 1.1f;
    FX::setRecursiveShaderOpacity(this, fadeSeconds, 0);
    runAction(engine::Sequence::create({engine::ScaleBy::create(growSeconds, growth),
                                        engine::CallFunction::create({this, &CSecondFarmLoadingLayer::leave})}));
}

void CSecondFarmLoadingLayer::leave()
{
    // Leaving the parent may drop the last reference to this layer, and stopping the actions ends
    // the sequence that is calling this method. The reference keeps the layer alive until the
    // method returns.
    const engine::Ref<CSecondFarmLoadingLayer> self(this);
    stopAllActions();
    // Over the home farm, it has a scene of its own within the running one.
    Node* const screen = getParent();
    removeFromParent();
    // A screen that is the running scene itself has no parent and is left in place here. One laid
    // over the home farm is taken out of the stage.
    if (screen && screen->getParent())
        screen->removeFromParent();
}
