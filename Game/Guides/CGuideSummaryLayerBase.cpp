/*
 * Shows a summary panel built from a layout, with a title and an OK button, and steers it by the
 * layout's named sequences. init loads the layout and makes this object the delegate of its
 * animation manager. Each finished sequence then comes back to completedAnimationSequenceNamed:
 * open leads to start, start repeats, and close takes the panel off the queue. The button and the
 * back key both end in onOkPressed, which starts close.
 */
#include "Game/Guides/CGuideSummaryLayerBase.h"

#include "Engine/Action/Fade.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

#include <string_view>

using engine::Node;

namespace
{
// The root gets its tag in init; the others belong to nodes in the layout. They form a path: the
// button is found from the root through 1, 16 and 161, the title's place through 1 and 12.
constexpr int rootTag = 1000;
constexpr int pictureTag = 1;
constexpr int titleTag = 12;
constexpr int menuTag = 16;
constexpr int okTag = 161;
}

CGuideSummaryLayerBase* CGuideSummaryLayerBase::create(const char* layoutFile, const char* titleKey)
{
    return engine::make<CGuideSummaryLayerBase>(layoutFile, titleKey);
}

CGuideSummaryLayerBase::~CGuideSummaryLayerBase()
{
    // Null when init failed before the layout was loaded. Otherwise the manager could still call a
    // destroyed delegate.
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
    for (const char* const sheet : {"ExpandUI", "recover_fx", "old_5"})
        unloadTextureSheet(sheet);
}

bool CGuideSummaryLayerBase::init(const char* layoutFile, const char* titleKey)
{
    constexpr float fadeSeconds = 0.3f;
    // The null test has to stand before the look at the first character.
    if (!Layer::init() || !layoutFile || !*layoutFile)
        return false;
    // Loaded ahead of the layout, whose nodes may use its frames.
    loadTextureSheet("old_5.plist");
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(layoutFile, this, &animations, true);
    if (!root || !animations)
        return false;
    m_pRootNode = root;
    m_pAnimationManager = animations;
    animations->setDelegate(this);
    addSummaryTitle(root, titleKey);
    addOkButton(root);
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root, 0, rootTag);
    // Works only after m_pRootNode is set, since the search starts there. A button that the layout
    // hides is faded in, a visible one is left alone, and a layout without one is accepted.
    Node* const ok = getOkButtonNode();
    if (ok && !ok->isVisible())
    {
        ok->setVisible(true);
        ok->runAction(engine::FadeIn::create(fadeSeconds));
    }
    return true;
}

void CGuideSummaryLayerBase::addSummaryTitle(Node* root, const char* titleKey)
{
    Node* const picture = findNode(root, {pictureTag});
    const Node* const place = findNode(picture, {titleTag});
    // The title is optional: without a key or a place for it the panel still opens.
    if (!titleKey || !place)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getWhiteMainTextFont();
    engine::Label* const title =
        engine::Label::create(Zentik::localized(titleKey), font.fontFile, static_cast<float>(font.size));
    title->setColor(font.color);
    title->enableStroke({0, 0, 0}, 0);
    // The tagged node only marks the place. The label copies its anchor and position and goes into
    // the same picture, so the coordinates mean the same.
    title->setAnchorPoint(place->getAnchorPoint());
    title->setPosition(place->getPosition());
    picture->addChild(title);
}

void CGuideSummaryLayerBase::addOkButton(Node* root)
{
    constexpr int fontSize = 13;
    // Null both for a missing node and for one of another type; the layout then stays as it is.
    auto* const ok = dynamic_cast<engine::MenuItemSprite*>(findNode(root, {pictureTag, menuTag, okTag}));
    if (!ok)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    menuItemAddFontAndSelected("OK", font.fontFile, font.size, ok, true, true);
}

Node* CGuideSummaryLayerBase::getOkButtonNode()
{
    return findNode(m_pRootNode.get(), {pictureTag, menuTag, okTag});
}

// The queue brings it on and takes it off, so only the back key has to know

void CGuideSummaryLayerBase::onEnter()
{
    CPanel::onEnter();
}

void CGuideSummaryLayerBase::onExit()
{
    CPanel::onExit();
}

bool CGuideSummaryLayerBase::respondToBackBtn()
{
    // Takes the same way as the button, so the close sequence plays here too. The key counts as
    // handled even when the panel is already closing.
    onOkPressed(nullptr);
    return true;
}

engine::MenuHandler CGuideSummaryLayerBase::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // Compares the text of the name, not the pointers. Any other name or target gets an empty
    // handler.
    if (target != this || std::string_view(name) != "onOKButtonPressed")
        return {};
    return {this, &CGuideSummaryLayerBase::onOkPressed};
}

engine::ControlHandler CGuideSummaryLayerBase::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool CGuideSummaryLayerBase::onAssignCCBMemberVariable(engine::Object*, const char*, Node*)
{
    return false;
}

void CGuideSummaryLayerBase::onOkPressed(engine::Object*)
{
    // Lets only the first press through. A second close sequence could end in a second pop and
    // take another node off the queue.
    if (!m_pAnimationManager || m_bClosing)
        return;
    m_bClosing = true;
    m_pAnimationManager->runAnimationsForSequenceNamed("close");
}

void CGuideSummaryLayerBase::completedAnimationSequenceNamed(const char* name)
{
    // The name must not be null, as a string_view cannot be built from that. Sequences with other
    // names are ignored.
    const std::string_view sequence = name;
    if (sequence == "open")
        onSummaryOpen();
    else if (sequence == "start")
        onSummaryStart();
    else if (sequence == "close")
        onSummaryClose();
}

void CGuideSummaryLayerBase::onSummaryOpen()
{
    m_pAnimationManager->runAnimationsForSequenceNamed("start");
}

void CGuideSummaryLayerBase::onSummaryStart()
{
    // Starts itself again at each end and so loops until onOkPressed plays close.
    m_pAnimationManager->runAnimationsForSequenceNamed("start");
}

void CGuideSummaryLayerBase::onSummaryClose()
{
    // Done only after the close sequence has ended, so the player sees it whole. It should stay
    // the last step, because the pop may release this layer.
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
}
