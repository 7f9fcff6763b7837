/*
 * Plays the opening story as three pictures, each a layout with its own animation, and then a
 * letter. init loads all pictures hidden and shows the first; from there the end of an animation
 * or a tap on the skip button moves on to the next. m_nCurStory and the isSkipped marks keep these
 * two ways from counting one picture twice. After the last picture the letter opens, and its OK
 * button takes the story off the scene and hands over to the introduction.
 */
#include "Game/Guides/CGuideStory.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/CGuideStatistics.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Tracking/CTrackingService.h"

#include <algorithm>
#include <string>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr int skipTag = 1;
constexpr int skipMenuTag = 5;
constexpr int captionTag = 6;
constexpr int captionTextTag = 7;
constexpr int letterTag = 24;
constexpr int backgroundTag = 149;

constexpr Point middle(0.5f, 0.5f);
constexpr float leaveSeconds = 1.5f; ///< of a picture that is skipped
constexpr float hideDelay = 2;       ///< until the next picture covers the ones before

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

void track(const std::string& text)
{
    getApp()->getTrackingService()->fire(text.c_str(), 1);
}

/// "start2" for the second picture.
std::string numbered(const char* name, int index)
{
    return name + std::to_string(index + 1);
}

/// The lowest place in a picture at which something of that height is seen whole. A long screen cuts off the picture's
/// rim.
float lowestPlace(const Node* picture, float height)
{
    // The picture is centred in the window, so the visible part is reckoned from its middle, in
    // the picture's own units. Take a picture 320 high at scale 2, a window of 540 and something
    // 40 high: (320 - 500 / 2) / 2 + 8 = 43. Of these, 25 are cut off, 10 are half the height on
    // the picture's scale and 8 are the gap.
    constexpr float gap = 8;
    const float scale = picture->getScaleY();
    return (picture->getContentSize().height - (getWindow().height - height) / scale) / 2 + gap;
}

MenuItemLabelImage* makeButton(const char* text, const char* frame, const engine::MenuHandler& handler)
{
    constexpr int fontSize = 12;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    MenuItemLabelImage* const button = MenuItemLabelImage::create(text, font.fontFile, static_cast<float>(font.size),
                                                                  textures()->spriteWithFrameNameSafe(frame),
                                                                  textures()->spriteWithFrameNameSafe(frame), handler);
    // The size is fitted only once the button exists, as its width sets the limit: the text may
    // fill 80 percent of it.
    const int fitting =
        getApp()->getUIContext()->autofitString(text, 0.8f * button->getContentSize().width, font.fontFile, font.size);
    button->getLabel()->setFontSize(static_cast<float>(fitting));
    button->setAnchorPoint(middle);
    return button;
}

/// From nothing.
template <class T> void appear(T* node, engine::IntervalAction* action)
{
    // Cleared at once, so that the node is not seen in full before the action takes its first
    // step.
    node->setOpacity(0);
    node->runAction(action);
}
}

CGuideStory* CGuideStory::create()
{
    return engine::make<CGuideStory>();
}

CGuideStory::~CGuideStory()
{
    for (int i = 0; i < pictureCount; ++i)
    {
        // The manager is counted by reference and may outlive the story, so it must not keep a
        // pointer to it. After releaseNodes it is already null here.
        if (m_pictures[i].animations)
            m_pictures[i].animations->setDelegate(nullptr);
        textures()->unloadTextureSheet(numbered("story_", i).c_str());
    }
}

bool CGuideStory::init()
{
    if (!Node::init())
        return false;
    setContentSize(getWindow());
    // The farm below must not feel what the player taps here.
    FX::addMaskBg(this);
    addChild(engine::ColorLayer::create({0, 0, 0, 255}), 0, backgroundTag);
    // Each picture takes its index as drawing order, so a later one covers those before. The first
    // shares 0 with the black background but lies above it, being added later. One picture that
    // fails to load fails the whole story.
    for (int i = 0; i < pictureCount; ++i)
        if (!loadPicture(i))
            return false;
    showPicture(0);
    return true;
}

bool CGuideStory::loadPicture(int index)
{
    const std::string name = numbered("story_", index);
    textures()->loadTextureSheet((name + ".plist").c_str());
    engine::AnimationManager* animations = nullptr;
    Node* const picture =
        getApp()->getLayoutManager()->loadCCBILayout((name + ".ccbi").c_str(), this, &animations, true);
    if (!picture || !animations)
        return false;
    const Size& window = getWindow();
    const Size& size = picture->getContentSize();
    // The larger factor fills the window without bars and lets the rest stick out. A picture of
    // 480 by 320 in a window of 960 by 540 gets max(2, 1.69) = 2, so 50 are cut off at the top and
    // at the bottom.
    picture->setScale(std::max(window.width / size.width, window.height / size.height));
    picture->setPosition(window.width / 2, window.height / 2);
    picture->setVisible(false);
    addChild(picture, index);
    animations->setDelegate(this);
    m_pictures[index].node = picture;
    m_pictures[index].animations = animations;
    return true;
}

void CGuideStory::onEnter()
{
    Node::onEnter();
    CGuideStatistics::trackEvent("start_op", CGuideService::instance()->getStoryType(), false, false);
}

// The pictures

void CGuideStory::showPicture(int index)
{
    Node* const picture = m_pictures[index].node.get();
    if (!picture || !m_pictures[index].animations)
        return;
    picture->setVisible(true);
    addDescriptionLabel(picture, index);
    addSkipButton(picture);
    m_pictures[index].animations->runAnimationsForSequenceNamed(numbered("start", index).c_str());
}

void CGuideStory::addDescriptionLabel(Node* picture, int index)
{
    constexpr engine::Color3B ink{0, 51, 0};
    if (!picture)
        return;
    const float scale = picture->getScaleY();
    Sprite* const panel = textures()->spriteWithFileNameSafe("novice_story_panel.png");
    // Undoes the picture's scale, so that the panel keeps its own size on the screen.
    panel->setScale(1 / scale);
    panel->setPosition(0.5f * picture->getContentSize().width,
                       std::max(0.3f * picture->getContentSize().height / scale,
                                lowestPlace(picture, panel->getContentSize().height)));
    appear(panel, getFadeInOutAction());
    picture->addChild(panel, 0, captionTag);

    const Size& size = panel->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    Label* const text =
        Label::create(localized(numbered("tutorial_pic", index).c_str()), font.fontFile, static_cast<float>(font.size),
                      {0.95f * size.width, 0}, engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
    text->setColor(ink);
    text->setPosition(size.width / 2, size.height / 2);
    appear(text, getFadeInOutAction());
    panel->addChild(text, 0, captionTextTag);
}

void CGuideStory::addSkipButton(Node* picture)
{
    if (!picture)
        return;
    MenuItemLabelImage* const skip =
        makeButton(localized("tutorial_skip"), "button_blue3.png", {this, &CGuideStory::onSkip});
    const Size& size = skip->getContentSize();
    skip->setScale(1 / picture->getScaleY());
    skip->setPosition(picture->getContentSize().width - size.width,
                      std::max(2 * size.height, lowestPlace(picture, size.height)));
    appear(skip, getFadeInOutAction());
    appear(skip->getLabel(), getFadeInOutAction());
    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the picture's origin, the button's position counts in the picture's units.
    menu->setPosition(Point());
    menu->addChild(skip, 0, skipTag);
    picture->addChild(menu, 0, skipMenuTag);
}

// Ten seconds in all: 1.5 to appear, 7 to be read and 1.5 to go. Every call makes a new action, as
// the panel, its text, the button and the button's label each run their own.
engine::IntervalAction* CGuideStory::getFadeInOutAction()
{
    constexpr float fadeSeconds = 1.5f;
    constexpr float readingSeconds = 7;
    return engine::Sequence::create({engine::FadeIn::create(fadeSeconds), engine::Delay::create(readingSeconds),
                                     engine::FadeOut::create(fadeSeconds)});
}

void CGuideStory::completedAnimationSequenceNamed(const char* name)
{
    // The animation of a skipped picture may still run to its end. If the first was skipped,
    // m_nCurStory is 1 and "start1" matches neither "start2" nor "start3", so the search runs out
    // and the late end is ignored.
    int index = m_nCurStory;
    while (index < pictureCount && (m_pictures[index].isSkipped || numbered("start", index) != name))
        ++index;
    if (index >= pictureCount)
        return;
    // After the last picture this becomes 3, and from then on onSkip does nothing.
    ++m_nCurStory;
    if (index == pictureCount - 1)
        return showLetterContent();
    if (index == 1)
    {
        // Pictures 0 and 1 stay beneath the last one while it comes in. hideImages leaves the last
        // one alone.
        schedule({this, &CGuideStory::hideImages}, 0, 1, hideDelay);
        removeBackground();
    }
    showPicture(index + 1);
    track("Tutorial " + numbered("story_", index) + " ,playOver");
}

void CGuideStory::onSkip(engine::Object*)
{
    constexpr float secondLook = 4;
    const int current = m_nCurStory;
    // Skipping the last picture does not move m_nCurStory on, so there it is the mark that turns
    // away a second tap.
    if (current >= pictureCount || m_pictures[current].isSkipped)
        return;
    track("Tutorial " + numbered("story_", current) + " ,onSkip");
    m_pictures[current].isSkipped = true;
    if (current == pictureCount - 1)
    {
        // With the other pictures and the black gone, the last one fades towards what lies below
        // the story. It takes 1.5 seconds, and the letter follows after 2, when the picture can no
        // longer be seen.
        hideImages();
        removeBackground();
        fadeOutCCBi(m_pictures[current].node.get());
        schedule({this, &CGuideStory::showLetterContent}, 0, 1, hideDelay);
        return;
    }
    m_nCurStory = current + 1;
    schedule({this, &CGuideStory::hideOthers}, secondLook, 1, hideDelay);
    showPicture(m_nCurStory);
}

void CGuideStory::hideImages(float)
{
    for (int i = 0; i < pictureCount - 1; ++i)
        if (m_pictures[i].node)
            m_pictures[i].node->setVisible(false);
}

// Spares the picture that is current when the delay is over, not the one at the time of the tap,
// as further taps may have moved on in the meantime.
void CGuideStory::hideOthers(float)
{
    for (int i = 0; i < pictureCount; ++i)
        if (i != m_nCurStory && m_pictures[i].node)
            m_pictures[i].node->setVisible(false);
    if (m_nCurStory > 0)
        removeBackground();
}

void CGuideStory::removeBackground()
{
    removeChildByTag(backgroundTag, true);
}

void CGuideStory::fadeOutCCBi(Node* picture)
{
    if (picture)
        recurFadeOutNodes(picture);
}

void CGuideStory::recurFadeOutNodes(Node* node)
{
    // A caption or button still in its own fade would otherwise go on setting the opacity against
    // this one. The children are faded one by one, each by a new action.
    node->stopAllActions();
    node->runAction(engine::FadeOut::create(leaveSeconds));
    for (engine::Object* const child : *node->getChildren())
        recurFadeOutNodes(static_cast<Node*>(child));
}

// The letter

void CGuideStory::showLetterContent(float)
{
    // Both the end of the last picture and its skipping lead here, and the mark keeps a second
    // letter from being laid over the first.
    if (m_hasLetter)
        return;
    m_hasLetter = true;
    // Drawing order 3 puts the letter above pictures 0 to 2.
    addChild(getLetterLayer("tutorial_letter", {this, &CGuideStory::onClose}), pictureCount, letterTag);
}

engine::Layer* CGuideStory::getLetterLayer(const char* textKey, const engine::MenuHandler& onOk)
{
    constexpr float fadeSeconds = 1;
    constexpr engine::Color3B ink{153, 51, 0};
    if (!textKey)
        return nullptr;
    const Size& window = getWindow();
    engine::Layer* const layer = engine::Layer::create();
    layer->setContentSize(window);
    layer->addChild(MaskLayer::create());

    Sprite* const letter = textures()->spriteWithFileNameSafe("story_panel_letter.png");
    letter->setPosition(window.width / 2, window.height / 2);
    appear(letter, engine::FadeIn::create(fadeSeconds));
    layer->addChild(letter);

    MenuItemLabelImage* const ok = makeButton(localized("OK"), "button_green3.png", onOk);
    ok->setPosition(0, -0.32f * window.height);
    appear(ok, engine::FadeIn::create(fadeSeconds));
    appear(ok->getLabel(), engine::FadeIn::create(fadeSeconds));
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(ok);
    layer->addChild(menu);

    const Size& size = letter->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    if (Label* const text =
            addCaption(letter, localized(textKey), {font.fontFile, font.size, ink},
                       {0.5f * size.width, 0.9f * size.height}, Size(0.85f * size.width, 0.81f * size.height)))
    {
        // The text hangs from its top edge at 90 percent of the letter's height, and its box of 81
        // percent ends at 9 percent. A short text thus starts at the top instead of floating in
        // the middle.
        text->setHorizontalAlignment(engine::HorizontalAlignment::Left);
        text->setVerticalAlignment(engine::VerticalAlignment::Top);
        text->setAnchorPoint({0.5f, 1});
        appear(text, engine::FadeIn::create(fadeSeconds));
    }
    return layer;
}

void CGuideStory::onClose(engine::Object*)
{
    track("Tutorial story ,touch OK");
    CGuideStatistics::trackEvent("op_end", CGuideService::instance()->getStoryType(), false, false);
    releaseNodes();
}

void CGuideStory::releaseNodes()
{
    // Taking the node off its parent may drop the last reference to it, so this one keeps the
    // story alive until the method ends.
    const engine::Ref<CGuideStory> self(this);
    for (Picture& picture : m_pictures)
    {
        if (picture.node)
            picture.node->removeFromParent();
        if (picture.animations)
            picture.animations->setDelegate(nullptr);
        picture.animations = nullptr;
    }
    removeFromParent();
    CGuideService::sharedInstance()->showIntroductionLayer();
}

// The layouts name no members and no handlers

engine::MenuHandler CGuideStory::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    return {};
}

engine::ControlHandler CGuideStory::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool CGuideStory::onAssignCCBMemberVariable(engine::Object*, const char*, Node*)
{
    return false;
}
