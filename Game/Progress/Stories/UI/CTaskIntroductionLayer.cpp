/*
 * Shows the introduction of a story: a character slides in from below, then a box with title, text
 * and button pops up beside it. setupTask builds both and onEnter starts the animation, so setup
 * has to come first for anything to appear. If a mission's picture can't be loaded yet, createNpc
 * only requests it and notes its name in m_pendingPicture; onImageReady then repeats the setup and
 * starts the animation itself. The button, the back key and a failed download all end in
 * closePanel.
 */
#include "Game/Progress/Stories/UI/CTaskIntroductionLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Progress/Stories/UI/StoryNpc.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

using engine::CallFunction;
using engine::Label;
using engine::MoveTo;
using engine::Node;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int maskTag = 100;
constexpr int menuTag = 101;
constexpr int npcZOrder = 1000;
constexpr engine::Color3B textBrown{155, 75, 15};
}

CTaskIntroductionLayer* CTaskIntroductionLayer::create()
{
    return engine::make<CTaskIntroductionLayer>();
}

CTaskIntroductionLayer::CTaskIntroductionLayer() : CBaseLayer("CTaskIntroductionLayer") {}

CTaskIntroductionLayer::~CTaskIntroductionLayer()
{
    // The queue may have dropped it before its turn.
    if (m_showInQueue && !m_isClosed)
        m_haveAddedInQueue = false;
}

bool CTaskIntroductionLayer::init()
{
    if (!Layer::init())
        return false;
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, -1, maskTag);
    loadTextureSheet("quest.plist");
    return true;
}

bool CTaskIntroductionLayer::hasShowed(StoryData* story)
{
    return story && CTaskService::instance()->hasTaskIntroductionShown(story->id);
}

void CTaskIntroductionLayer::setShowInQueue(bool inQueue)
{
    // The flag also decides how closePanel takes the layer away, so it must match the way the
    // layer was added. In the queue the layer's own mask stays hidden.
    m_showInQueue = inQueue;
    if (Node* const mask = childByTag(maskTag))
        mask->setVisible(!inQueue);
}

void CTaskIntroductionLayer::setupTask(StoryData* story)
{
    if (story)
        setupTask(std::string(story->id));
}

void CTaskIntroductionLayer::setupTask(const std::string& storyId)
{
    m_storyId = storyId;
    // Comes before the data and the picture are known to exist, so the story is marked as shown
    // even if nothing appears.
    CTaskService::instance()->setTaskIntroductionShown(storyId);
    const TaskData* const story = CTaskService::instance()->getStoryData(storyId);
    if (!story)
        return engine::reportAssertion("Game/Progress/Stories/UI/CTaskIntroductionLayer", __func__, __LINE__,
                                       storyId.c_str());
    if (createNpc(*story))
        addSpeechBox(*story);
}

// Returns false only while a mission's picture is awaited, which holds back the speech box as
// well. If no figure can be made for another character, the result is still true and the text
// appears alone.
bool CTaskIntroductionLayer::createNpc(const TaskData& story)
{
    // A negative anchor lies outside the figure, to its lower left: one of 200 by 400 is drawn 10
    // to the right of its position and 60 above it.
    constexpr Point besideItsFeet(-0.05f, -0.15f);
    const int npc = story.getNPC();
    m_isMissionNpc = npc == StoryNpcOfMission;
    Node* figure = nullptr;
    if (m_isMissionNpc)
    {
        const std::string path = findNpcPictureOfMission(story);
        figure = path.empty() ? nullptr : Sprite::create(path);
        if (!figure)
        {
            FX::addWaittingAnimation(this, 0.5f * getContentSize().width, 0.5f * getContentSize().height);
            // The picture goes by the first story of the mission: for story 5003 in a mission that
            // starts with 5001 the name is "5001". The download events are compared with it.
            m_pendingPicture = std::to_string(findFirstStoryOfMission(story));
            getApp()->getResourceManager()->loadResourceForLimitedStory(m_pendingPicture.c_str());
            return false;
        }
    }
    else if (!(figure = createStoryNpc(npc)))
        figure = FX::createBoyAnimationV2(false);
    if (!figure)
        return true;
    if (npc == StoryNpcGirl || npc == StoryNpcDad || npc == StoryNpcGrandpa)
        figure->setAnchorPoint(besideItsFeet);
    m_npc = figure;
    addChild(figure, npcZOrder);
    return true;
}

void CTaskIntroductionLayer::addSpeechBox(const TaskData& story)
{
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    CFontManager* const fonts = CFontManager::shareFontManager();
    Node* const box = Node::create();
    const Size size(graphics->adjustedScale(300), graphics->adjustedScale(160));
    box->setContentSize(size);
    // Centred, so that the scaling in willShowHint grows the box from its middle. That method also
    // makes it visible and replaces the position set here.
    box->setAnchorPoint({0.5f, 0.5f});
    box->setPosition(0.55f * getContentSize().width, 0.35f * getContentSize().height);
    box->setVisible(false);
    addChild(box);
    m_speechBox = box;

    Sprite* const paper = textures->spriteWithFrameNameSafe("expanding_panel2.png");
    paper->setScale(0.9f);
    paper->setPosition(0.52f * size.width, 0.55f * size.height);
    box->addChild(paper);

    CFontManager::fontConfig titleFont = fonts->getPanelTitleFont(16, true);
    titleFont.color = textBrown;
    Label* const title = makeCaption(story.getTitle(), titleFont, {0.85f * size.width, 0.2f * size.height});
    title->setPosition(0.5f * size.width, 0.88f * size.height);
    box->addChild(title);

    CFontManager::fontConfig font = fonts->getBodyTextFont(false);
    font.size = fonts->getFontSize(13);
    font.color = textBrown;
    Label* const text = makeCaption(story.getDescription(), font, {0.85f * size.width, 0.6f * size.height},
                                    engine::HorizontalAlignment::Left);
    text->setPosition(0.5f * size.width, 0.48f * size.height);
    box->addChild(text);

    const std::string caption = story.getStringValue("des_button");
    const CFontManager::fontConfig buttonFont = fonts->getButtonFont(13);
    // A sprite can have only one parent, so each of the button's two images needs its own.
    const auto makePicture = [=] { return textures->spriteWithFrameNameSafe("button_green4.png"); };
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(caption.empty() ? Zentik::localized("OK") : caption.c_str(), buttonFont.fontFile,
                                   static_cast<float>(buttonFont.size), makePicture(), makePicture(),
                                   {this, &CTaskIntroductionLayer::onMenuPressed});
    button->setTextColor(buttonFont.color);
    button->setPosition(0.5f * size.width, 0);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(button);
    box->addChild(menu, 5, menuTag);
}

void CTaskIntroductionLayer::onEnter()
{
    auto* const events = getApp()->getEventCenter();
    events->imageResourceDownloaded.connect(this, &CTaskIntroductionLayer::onImageReady);
    events->imageResourceDownloadFailed.connect(this, &CTaskIntroductionLayer::onImageLoadFailed);
    willShowNPC();
    CBaseLayer::onEnter();
}

void CTaskIntroductionLayer::onExit()
{
    auto* const events = getApp()->getEventCenter();
    events->imageResourceDownloaded.disconnect(this);
    events->imageResourceDownloadFailed.disconnect(this);
    m_haveAddedInQueue = false;
    if (!CGuideService::instance()->isInGuideMode())
        FX::releaseBoyResource();
    CBaseLayer::onExit();
}

/// The character slides in from below, and then speaks.
void CTaskIntroductionLayer::willShowNPC()
{
    // Without a figure the box opens at once. While a picture is awaited there is no box either,
    // and the call does nothing.
    if (!m_npc)
        return willShowHint();
    const float width = getWindow().width;
    const float height = getWindow().height;
    const float figure = m_npc->getContentSize().height;
    const float column = 0.24f * width;
    // On a 3:2 screen the x of an ordinary character is the column itself, 0.24 of the width. A
    // wider screen moves it inwards: at 2:1 it is 0.12 * (1 + 2 / 1.5) = 0.28 of the width.
    const Point target = m_isMissionNpc ? Point(0.15f * width, 0.7f * figure)
                                        : Point(0.5f * (column + column * width / height / 1.5f), 0.35f * height);
    m_npc->setPosition(0.15f * width, -0.5f * figure);
    // The box starts to open after 0.2 seconds, while the figure dips by 20 and settles back
    // during the last 0.15.
    m_npc->runAction(Sequence::create({MoveTo::create(0.2f, target),
                                       CallFunction::create({this, &CTaskIntroductionLayer::willShowHint}),
                                       engine::MoveBy::create(0.1f, {0, -20}), MoveTo::create(0.05f, target)}));
}

void CTaskIntroductionLayer::willShowHint()
{
    if (!m_speechBox)
        return;
    const float width = getWindow().width;
    const float height = getWindow().height;
    // With no figure the box rises from the bottom edge of the window.
    const float figure = m_npc ? m_npc->getContentSize().height : 0;
    m_speechBox->setVisible(true);
    m_speechBox->setPosition(0.6f * width, 0.55f * figure);
    m_speechBox->setScale(0.4f);
    // This move and the scaling below run side by side: the box arrives after 0.15 seconds, swells
    // to 1.2 and settles at its full size after 0.3.
    m_speechBox->runAction(MoveTo::create(0.15f, {0.55f * width, (m_isMissionNpc ? 0.4f : 0.35f) * height}));
    m_speechBox->runAction(Sequence::create({ScaleTo::create(0.2f, 1.2f), ScaleTo::create(0.1f, 1)}));
}

void CTaskIntroductionLayer::onImageReady(const char*, const char* name, const char*)
{
    // The null check has to come before the comparison, as a std::string can't be compared with a
    // null pointer. Events for other pictures are ignored.
    if (!name || m_pendingPicture.empty() || m_pendingPicture != name)
        return;
    // The name and the animation are cleared before the setup, because createNpc sets both again
    // if the picture still can't be loaded.
    m_pendingPicture.clear();
    FX::delWaittingAnimation(this);
    setupTask(std::string(m_storyId));
    willShowNPC();
}

void CTaskIntroductionLayer::onImageLoadFailed(const char*, const char* name, const char*)
{
    // Without the picture there is neither a box nor a button to press, so the layer closes by
    // itself and doesn't open the details.
    if (name && !m_pendingPicture.empty() && m_pendingPicture == name)
        closePanel();
}

bool CTaskIntroductionLayer::respondToBackBtn()
{
    // The back key does the same as the button, including opening the details if m_opensDetails is
    // set.
    onMenuPressed(nullptr);
    return true;
}

void CTaskIntroductionLayer::onMenuPressed(engine::Object*)
{
    // Keeps a second press from queueing the details twice.
    if (m_isClosed)
        return;
    playClick();
    // The details are requested before this layer leaves, while m_storyId can still be read.
    if (m_opensDetails)
        CTaskDetailLayer::showInQueue(m_storyId);
    closePanel();
}

void CTaskIntroductionLayer::closePanel()
{
    if (m_isClosed)
        return;
    // Set before the removal, which can lead to onExit and the destructor; the destructor reads
    // the flag, and a repeated call must return early. Nothing may use the layer after the
    // removal.
    m_isClosed = true;
    if (m_showInQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        removeFromParent();
}
