/*
 * Shows the loading screen on the way to fishing and drives the game loader from its own frame
 * updates. The loader answers through two signals: one tells the stage, the other counts the
 * downloaded files. Both set a shown and a target progress, and a tagged action moves the shown
 * value towards the target through the property methods, from where it is copied to the bar. When
 * the loader is done, the layer removes itself after a short delay and enters the fishing scene. A
 * failure leads to an alert instead, whose answer ends the load and removes the layer.
 */
#include "Game/Fishing/Scene/CFishingLoadingLayer.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/ChangeTo.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/Loading/LoadingPictures.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Util/Text.h"

#include <algorithm>

using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
constexpr int progressTag = 9527; ///< of the action
constexpr const char* spareBackground = "fishloading_back2.png";

/// What the loader is at.
enum Stage
{
    // Data and resources each have their own title, in the same order as in m_titles.
    StageData = 0,
    StageResources = 1,
    StageDone = 2
};

const char* locate(const char* file)
{
    return getApp()->getResourceManager()->resolveResourcePathForDevice("fishing_loading", file);
}
}

CFishingLoadingLayer* CFishingLoadingLayer::create()
{
    return engine::make<CFishingLoadingLayer>();
}

CFishingLoadingLayer::CFishingLoadingLayer()
{
    // Connected from construction on, so a report sent while init() is still starting the load is
    // heard too.
    getApp()->getEventCenter()->sigLoaderProgress.connect(this, &CFishingLoadingLayer::updateLoadingProgress);
}

CFishingLoadingLayer::~CFishingLoadingLayer()
{
    unloadFishingSheet(locate("fishingloading.plist"));
    engine::TextureCache::instance()->remove(locate(spareBackground));
}

// Building

bool CFishingLoadingLayer::init()
{
    if (!Layer::init())
        return false;
    addBackground();
    // Loaded ahead of the layout and of addBar(), which asks for a frame by its name.
    getApp()->getTextureManager()->loadTextureSheet(locate("fishingloading.plist"));
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(locate("fishingloading.ccbi"), this, &animations);
    // Fails here because tips and bar hang on the root, and onEnter() uses the animations without
    // a test.
    if (!root)
        return false;
    m_animations = animations;
    // With the anchor respected, the position below is that of the anchor point and not of the
    // lower left corner.
    root->setIgnoreAnchor(false);
    root->setPosition(getWindow().width / 2, getWindow().height / 2);
    addChild(root);
    m_root = root;
    addTips();
    addBar();
    initLoadingTitle();
    initProgressLable();
    // Comes last, when titles, bar and label are in place for the first report.
    getApp()->startFishingLoad();
    return true;
}

void CFishingLoadingLayer::addBackground()
{
    // The JPEG is preferred and the PNG is the spare. If neither exists, the screen simply has no
    // background.
    const char* picture = locate("fishloading_back2.jpg");
    if (!engine::Files::exists(picture))
        picture = locate(spareBackground);
    engine::Sprite* const background = engine::Files::exists(picture) ? engine::Sprite::create(picture) : nullptr;
    if (!background)
        return;
    background->setPosition(getWindow().width / 2, getWindow().height / 2);
    background->setScaleX(getWindow().width / background->getContentSize().width);
    background->setScaleY(getWindow().height / background->getContentSize().height);
    addChild(background);
}

void CFishingLoadingLayer::addTips()
{
    Node* const holder = findNode(m_root.get(), {1, 11});
    std::vector<std::string> tips;
    Zentik::stringSplit(localized("Fishing_loading_tips"), "#", tips);
    // Besides the missing holder this rules out an empty list, for which the remainder below would
    // divide by zero.
    if (!holder || tips.empty())
        return;
    const Size& size = holder->getContentSize();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = {0, 94, 180};
    // The text is split at each "#", so "a#b#c" offers three tips, of which one is shown. Casting
    // before the remainder keeps the index within the list even for a negative number.
    engine::Label* const tip = makeCaption(tips[static_cast<size_t>(engine::Random::next()) % tips.size()], font,
                                           {0.9f * size.width, 0.5f * size.height});
    tip->setPosition(0.5f * size.width, 0.32f * size.height);
    holder->addChild(tip);
}

void CFishingLoadingLayer::addBar()
{
    constexpr int holderTag = 12;
    m_barHolder = findNode(m_root.get(), {holderTag});
    // Without the holder there is neither bar nor label. initProgressLable() tests the same
    // holder, and so may use m_bar, provided it runs after this method.
    if (!m_barHolder)
        return;
    m_bar =
        engine::ProgressTimer::create(getApp()->getTextureManager()->spriteWithFrameNameSafe("fishloading_panel0.png"));
    m_bar->setType(engine::ProgressTimer::Type::Bar);
    // The midpoint on the left and a change rate along x alone make the bar grow from left to
    // right at full height: at 25 percent its left quarter shows.
    m_bar->setMidpoint({0, 0});
    m_bar->setBarChangeRate({1, 0});
    m_bar->setPosition(m_barHolder->getContentSize().width / 2, m_barHolder->getContentSize().height / 2);
    m_barHolder->addChild(m_bar.get());
}

void CFishingLoadingLayer::initLoadingTitle()
{
    Zentik::stringSplit(localized("Fishing_loading_title"), "#", m_titles);
    // Two titles must be there, since the first and second are read elsewhere without a test.
    // Further ones are ignored.
    if (m_titles.size() < 2)
        m_titles = {"CHECKING DATA", "DOWNLOADING RESOURCES"};
}

void CFishingLoadingLayer::initProgressLable()
{
    constexpr float size = 0.6f; ///< the label is drawn finer than it shows
    constexpr int inFrontOfBar = 2;
    if (!m_barHolder)
        return;
    CFontManager& fonts = *CFontManager::shareFontManager();
    m_label = engine::Label::create(m_titles.front(), fonts.getBodyTextFont(false).fontFile,
                                    static_cast<float>(fonts.getFontSize(12)));
    m_label->setPosition(m_bar->getPosition());
    m_label->setScale(size);
    m_barHolder->addChild(m_label.get(), inFrontOfBar);
}

// On stage

void CFishingLoadingLayer::onEnter()
{
    constexpr float firstSeconds = 3;
    Layer::onEnter();
    // Delegate and download signal are both undone in onExit(), so they reach the layer only while
    // it is on stage.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("left");
    getApp()->getEventCenter()->sigResourceDownloadProgress.connect(this,
                                                                    &CFishingLoadingLayer::onResourceDownloadComplete);
    startProgressUpdateAction(firstSeconds, false);
    // Without this update() would not be called, and the loader would stand still.
    scheduleUpdate();
}

void CFishingLoadingLayer::update(float dt)
{
    // The reference keeps the loader alive during its own update, even if the application lets go
    // of it meanwhile.
    if (const engine::Ref<QMGameLoader> loader = getApp()->getGameLoader())
        loader->onUpdateLoader(dt);
}

void CFishingLoadingLayer::onExit()
{
    getApp()->getEventCenter()->sigResourceDownloadProgress.disconnect(this);
    m_animations->setDelegate(nullptr);
    Layer::onExit();
}

void CFishingLoadingLayer::refresh()
{
    if (m_bar)
        m_bar->setPercentage(m_shownProgress * 100);
}

void CFishingLoadingLayer::setProperty(const char*, const float& value)
{
    // The name can be ignored, as "progress" is the one property animated here. The value is only
    // stored; refresh() brings it to the bar.
    m_shownProgress = value;
}

void CFishingLoadingLayer::getProperty(const char*, float& value) const
{
    value = m_shownProgress;
}

void CFishingLoadingLayer::startProgressUpdateAction(float duration, bool)
{
    // The earlier action has to go first, or two of them would write the same value in turn.
    stopActionsByTag(progressTag);
    runAction(ChangeTo<float>::create(duration, "progress", m_targetProgress))->setTag(progressTag);
}

// What the loader tells

void CFishingLoadingLayer::updateLoadingProgress(int stage, int)
{
    constexpr float dataSeconds = 3;
    constexpr float untilTheEnd = 0.6f;
    if (stage == StageData)
    {
        // The bar runs from 1 percent to full in three seconds by time alone, whatever the loader
        // has really done.
        m_targetProgress = 1;
        m_shownProgress = 0.01f;
        if (m_label)
            m_label->setString(m_titles.front());
        startProgressUpdateAction(dataSeconds, false);
    }
    else if (stage == StageResources)
        Zentik::QMHttpClient::instance()->startDownloadSize();
    else if (stage == StageDone)
    {
        m_targetProgress = 1;
        // The delay keeps the screen up a moment longer and means the layer is not removed in the
        // middle of the signal that reports the end.
        scheduleOnce({this, &CFishingLoadingLayer::onLoadingCompleted}, untilTheEnd);
    }
}

void CFishingLoadingLayer::onResourceDownloadComplete(int done, int total, int64_t, int64_t)
{
    constexpr int manyFiles = 49; ///< beyond, the bar jumps from file to file
    constexpr float fileSeconds = 2;
    constexpr float titlePause = 0.1f;
    // Stored before the test, so the title sees the same counts; it too does nothing when the
    // total is below 1.
    m_filesDone = done;
    m_filesTotal = total;
    if (total < 1)
        return;
    stopActionsByTag(progressTag);
    // The title is renewed ten times a second from the first file on, because the downloaded size
    // also grows between two files.
    if (done == 1)
        schedule({this, &CFishingLoadingLayer::updateLoadingTitle}, titlePause);
    m_shownProgress = static_cast<float>(done) / static_cast<float>(total);
    if (total <= manyFiles)
    {
        // The bar creeps towards the next file while that is still loading. With 3 of 10 done it
        // starts at 0.3 and aims at 0.4; with 9 of 10 it aims at 0.98, so it does not look
        // finished early; with 10 of 10 it stays at 1.
        m_targetProgress = done < total - 1 ? static_cast<float>(done + 1) / static_cast<float>(total)
                                            : std::max(m_shownProgress, 0.98f);
        startProgressUpdateAction(fileSeconds, false);
    }
    if (done != total)
        return;
    unschedule({this, &CFishingLoadingLayer::updateLoadingTitle});
    // One last call shows the final count. It reads the download size, so it comes before the
    // measuring stops.
    updateLoadingTitle();
    Zentik::QMHttpClient::instance()->stopDownloadSize();
}

void CFishingLoadingLayer::updateLoadingTitle(float)
{
    if (!m_label || m_filesTotal < 1 || m_filesTotal < m_filesDone)
        return;
    const std::string size = describeSize(Zentik::QMHttpClient::instance()->getDownloadSize());
    // With 3 of 10 files done this gives the second title followed by "(size,3/10)".
    m_label->setString(m_titles[1] + '(' + size + ',' + std::to_string(m_filesDone) + '/' +
                       std::to_string(m_filesTotal) + ')');
}

void CFishingLoadingLayer::onLoadingCompleted(float)
{
    // Leaving the parent may drop the last other reference. This one holds the layer until the
    // method returns, so the destructor unloads its pictures only after the fishing scene has been
    // entered.
    const engine::Ref<CFishingLoadingLayer> self(this);
    removeFromParent();
    // A farm that has its view keeps it: the player comes back to it.
    if (getApp()->getShortcutLoad() == GameApplication::ShortcutLoadFishing)
        GameScene::sharedInstance()->createView(false);
    // Reset only now, because the test above still needs the old value.
    getApp()->setShortcutLoad(GameApplication::ShortcutLoadNone);
    CFishingScene::enter();
}

void CFishingLoadingLayer::onLoadingFailed()
{
    // The layer is the alert's delegate, so the answer arrives in clickedButtonAtIndex().
    addChild(
        QMAlertWindow::create(localized("Fishing_loading_failed_title"), this, localized("OK"), localized("cancel")));
}

// The index is ignored: OK and cancel both give up the load and close the screen.
void CFishingLoadingLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    if (getApp()->getGameLoader())
        getApp()->forceEndLoad(); // nobody else drives it
    removeFromParent();
}
