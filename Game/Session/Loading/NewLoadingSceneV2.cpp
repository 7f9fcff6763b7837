/*
 * Shows how the game loads and then starts the farm. init() builds the picture, bar, tips and
 * labels, with places and colours that a script may change; onEnter() connects the signals, shows
 * the splash and, unless this is a reload, begins to read known pictures ahead. From then on the
 * loader drives the scene: each step chooses the text and may move the bar, and once
 * updateLoadingProgress() hears that all is done, startGame() follows. The flags for reload, light
 * load and advertisement are set by scene() and decide which of these parts run.
 */
#include "Game/Session/Loading/NewLoadingSceneV2.h"

#include "Engine/Render/ClippingNode.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Resourcing/CPreloadResourceManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Session/Application/CustomAppController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Application/LogService.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/Loading/ChineseSplashLayer.h"
#include "Game/Session/Loading/LoadingPictures.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <cmath>
#include <cstdlib>

using engine::Director;
using engine::Label;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
// The drawing order, from back to front. Picture has the same value as the level at which the
// shared background and version label are added.
enum Level
{
    BelowTheScene = -1,
    Picture = 1,
    Tips,
    Bar,
    BarHead,
    Text,
    Progress,
    AboveEverything = BIGGER_ZORDER
};

enum Tag
{
    TagTip = 100,
    TagFarmId = 9527,
    TagVersion = 20190819
};

constexpr const char* layoutScript = "game_loading/loading.lua";

float adjustedFont(float designPoints)
{
    return getApp()->getGraphicsContext()->adjustedFontSize(designPoints);
}

/// Asks the downloaded layout for numbers. What it doesn't tell keeps its usual value.
template <size_t count> std::array<float, count> askLayout(const char* function, std::array<float, count> usual)
{
    CLuaHelper::Values results;
    if (!CLuaHelper::executeGlobalFunction(layoutScript, function, results, count) || results.size() != count)
        return usual;
    for (size_t i = 0; i < count; ++i)
        usual[i] = CLuaHelper::getFloatValue(results[i], usual[i]);
    return usual;
}

std::string askLayoutForText(const char* function)
{
    return CLuaHelper::askText(layoutScript, function);
}

std::vector<std::string> split(const std::string& text, const char* delimiter)
{
    std::vector<std::string> pieces;
    Zentik::stringSplit(text.c_str(), delimiter, pieces);
    return pieces;
}

/// "78,128,6": false for anything else.
bool readColor(const std::string& text, engine::Color3B& color)
{
    const std::vector<std::string> parts = split(text, ",");
    if (parts.size() != 3)
        return false;
    const auto part = [&](size_t i) { return static_cast<uint8_t>(std::atoi(parts[i].c_str())); };
    color = {part(0), part(1), part(2)};
    return true;
}

/// A text that is missing shows as its key.
std::string textOrNothing(const std::string& key)
{
    const std::string text = localized(key.c_str());
    return text == key ? "" : text;
}
}

engine::Scene* NewLoadingSceneV2::scene(bool reload, bool lightLoad, bool showImageAd)
{
    engine::Scene* const scene = engine::Scene::create();
    scene->setTag(sceneTag);
    NewLoadingSceneV2* const layer = create();
    // The flags are set after create(), so init() sees only their defaults. onEnter() and
    // everything later can rely on them.
    layer->m_isBackToOwnFarm = reload;
    layer->m_isLightLoad = lightLoad;
    layer->m_showsImageAd = showImageAd;
    scene->addChild(layer);
    // Going back to one's own farm is no new start, so it shows no splash.
    if (!reload)
        layer->setSplash(ChineseSplashLayer::create());
    if (GlobalData::instance()->getFastSwitch())
        GameScene::setAllSceneInvalid();
    CustomAppController::sharedInstance()->registerNoTouchLongTimeLightLoad();
    return scene;
}

NewLoadingSceneV2* NewLoadingSceneV2::create()
{
    auto* const layer = new NewLoadingSceneV2;
    return engine::autoreleased(layer, layer->init());
}

NewLoadingSceneV2::NewLoadingSceneV2() = default;

NewLoadingSceneV2::~NewLoadingSceneV2()
{
    // The scene may go in the middle of a download step, and the counting that the step began has
    // to end with it.
    Zentik::QMHttpClient::instance()->stopDownloadSize();
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const std::string logo = "loading_name_" + getApp()->getLocalizationManager()->getCurrentLanguage();
    for (const char* const picture : {"loading_fk/loading_fk_ipad", "loading_fk/loading_fk", "chinaInfo", logo.c_str()})
        textures->unloadTexture(picture);
    textures->unloadTextureSheet("loadingbar");
}

bool NewLoadingSceneV2::init()
{
    if (!Layer::init())
        return false;
    m_scriptLoaderKind = 1;
    // The colours must be known before addLabels() uses them, and the sheet below must be loaded
    // before the bar, the tips and the head take their frames from it.
    readColors();
    getApp()->getTextureManager()->loadTextureSheet("loadingbar.plist");
    FX::initFxResource();
    addChild(MaskLayer::node({0, 0, 0, 0}), BelowTheScene);

    addLoadingBackground(this);
    addLogo();
    // Sets the tile size and the offset of the bar, on which the heights of the tips, the head,
    // the labels and the farm id depend. It has to come before all of them.
    addBar();
    addTips();
    addBarHead();
    addLabels();
    addFarmIdLabel();
    addVersionLabel();
    CGiftService::instance()->clearUsingGiftToGrandStatus();
    // From here on the labels and the mask must exist, as these calls use them without a test.
    setLoadingText(localized("loading_get_config"));
    repositionLabel(true);
    setProgress(0);
    return true;
}

void NewLoadingSceneV2::readColors()
{
    const std::vector<std::string> colors = split(askLayoutForText("loading_getLoadingColors"), "|");
    // Read into locals first, so that a text with one bad colour changes none of the three. The
    // order is tips, text, shadow, as in "78,128,6|255,255,255|0,0,0".
    engine::Color3B tips, text, shadow;
    if (colors.size() != 3 || !readColor(colors[0], tips) || !readColor(colors[1], text) ||
        !readColor(colors[2], shadow))
        return;
    m_tipsColor = tips;
    m_textColor = text;
    m_shadowColor = shadow;
}

void NewLoadingSceneV2::addLogo()
{
    const auto [x, y] = askLayout<2>("loading_getLogoPosRatio", {0.05f, 0.97f});
    addGameLogo(this, x, y, askLayoutForText("loading_getLogoPos") == "right");
}

/// Two rows of tiles. A mask that grows shows the upper one.
void NewLoadingSceneV2::addBar()
{
    constexpr float drawnAlpha = 0.05f;
    const Size window = getWindow();
    const float overlap = adjusted(1.7f);
    // This sprite is made only to measure a tile; it is never added.
    m_tileSize = makeSprite("loadingbar_bg.png")->getContentSize();
    m_barOffset = askLayout<1>("loading_getVerticalOffsetRatio", {0.02f})[0];

    const auto makeRow = [&](const char* frame)
    {
        engine::Node* const row = engine::Node::create();
        row->setContentSize({window.width, m_tileSize.height});
        // Tiles overlap, so each covers its width less the overlap. With a window of 1000, tiles
        // of 102 and an overlap of 2, that is 1000 / 100 + 1 = 11 tiles; the extra one covers what
        // the division cuts off. The lower limit of 1 avoids a division by zero, or a negative
        // count, if a tile is no wider than the overlap.
        const int tiles = static_cast<int>(window.width / std::max(1.f, m_tileSize.width - overlap)) + 1;
        for (int i = 0; i < tiles; ++i)
        {
            Sprite* const tile = makeSprite(frame);
            // The centre of the tile. With the same numbers the first two stand at 51 and 151. The
            // offset moves the row down by a part of its height.
            tile->setPosition(m_tileSize.width * (i + 0.5f) - overlap * i, (0.5f - m_barOffset) * m_tileSize.height);
            row->addChild(tile);
        }
        return row;
    };
    m_barBackground = makeRow("loadingbar_bg.png");
    addChild(m_barBackground, Bar);

    m_fillMask = makeSprite("loadingbar_fg.png");
    // Anchored at the lower left, so that scaling in setProgress() makes it grow to the right from
    // the edge of the window.
    m_fillMask->setAnchorPoint({0, 0});
    // The bottom of the tiles in the row, so that mask and fill cover the same height.
    m_fillMask->setPosition(0, -m_barOffset * m_tileSize.height);
    engine::ClippingNode* const fill = engine::ClippingNode::create(m_fillMask);
    // Only where the mask is more opaque than this does the fill show, so its rounded or empty
    // corners cut the fill as well.
    fill->setAlphaThreshold(drawnAlpha);
    fill->addChild(makeRow("loadingbar_fg.png"));
    addChild(fill, Bar);
}

void NewLoadingSceneV2::addTips()
{
    const float height = askLayout<1>("loading_getTipsBgPosRatio", {0.25f})[0];
    const Size window = getWindow();
    m_tipsBackground = engine::NineSliceSprite::createWithFrameName("loadingbar_tips_bg.png");
    // Without the frame the scene has no tips; showTip() and showLoadingBar() test for that.
    if (!m_tipsBackground)
        return;
    const float pictureHeight = m_tipsBackground->getContentSize().height;
    m_tipsBackground->setContentSize({window.width, pictureHeight});
    // The first part is the top edge of the bar. With tiles 50 high, an offset of 0.02, a strip 60
    // high and the usual 0.25, the strip is placed at 49 + 15 = 64.
    m_tipsBackground->setPosition(window.width / 2, (1 - m_barOffset) * m_tileSize.height + height * pictureHeight);
    addChild(m_tipsBackground, Tips);
}

void NewLoadingSceneV2::showTip()
{
    if (!m_tipsBackground)
        return;
    const Size window = getWindow();
    // The tag finds the last tip, so that the new one replaces it and doesn't lie over it.
    m_tipsBackground->removeChildByTag(TagTip);
    // The label has a fixed box, so a long tip wraps and stays centred in the strip.
    Label* const tip = Label::create(getRandomTip(), CFontManager::shareFontManager()->getFarmIdFont().fontFile,
                                     adjustedFont(13), {window.width * 0.8f, adjusted(40)},
                                     engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
    tip->setColor(m_tipsColor);
    tip->setPosition(window.width / 2, m_tipsBackground->getContentSize().height * 0.55f);
    m_tipsBackground->addChild(tip, BarHead, TagTip);
}

void NewLoadingSceneV2::addBarHead()
{
    constexpr float secondsPerPicture = 0.3f;
    engine::Array* const frames = engine::Array::create();
    // Runs forth and back, so the loop has no jump: four pictures of 0.3 seconds make a round of
    // 1.2. A frame that is missing is left out.
    for (const int number : {1, 2, 3, 2})
    {
        const std::string name = "loadingbar_head" + std::to_string(number) + ".png";
        if (engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(name))
            frames->addObject(frame);
    }
    // With no frame at all the bar works without a head, which is why the other methods test the
    // pointer.
    if (!frames->count())
        return;
    const auto [x, y] = askLayout<2>("loading_getAnimAnchor", {0.5f, 0.5f});
    m_barHead = Sprite::create(static_cast<engine::SpriteFrame*>(frames->objectAtIndex(0)));
    m_barHead->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerPicture)));
    // The script may choose which point of the head sits on the end of the fill.
    m_barHead->setAnchorPoint({x, y});
    m_barHead->setPosition(0, (0.5f - m_barOffset) * m_tileSize.height);
    addChild(m_barHead, BarHead);
}

void NewLoadingSceneV2::addLabels()
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    // The anchor also decides the alignment: 0 is a text that grows to the right, 1 a percentage
    // that grows to the left.
    const auto add = [&](const engine::Color3B& color, float anchor, int level)
    {
        Label* const label =
            Label::create("", fonts->getBodyTextFont(true).fontFile, static_cast<float>(fonts->getFontSize(13)), {},
                          anchor ? engine::HorizontalAlignment::Right : engine::HorizontalAlignment::Left);
        label->setColor(color);
        label->setAnchorPoint({anchor, 0.5f});
        addChild(label, level);
        return label;
    };
    m_lineHeight = askLayout<1>("loading_getLabelPosRatio", {0.43f})[0] * m_tileSize.height;
    // Each shadow is added before its text. On the same level the later child is drawn on top, so
    // the other order would put the shadow over the text.
    m_textShadow = add(m_shadowColor, 0, Text);
    m_text = add(m_textColor, 0, Text);
    m_progressShadow = add(m_shadowColor, 1, Progress);
    m_progress = add(m_textColor, 1, Progress);
    m_text->setPosition(adjusted(10), m_lineHeight);
    m_progress->setPosition(getWindow().width - adjusted(10), m_lineHeight);
}

void NewLoadingSceneV2::addFarmIdLabel()
{
    // Runs in init() and again when the player's data has been parsed, as the id may be unknown or
    // different at first. The old label goes even if the new id is empty.
    removeChildByTag(TagFarmId);
    const std::string& id = GlobalData::instance()->getPlayerData()->getDisplayId();
    if (!id.empty())
    {
        Label* const label =
            Label::create(id, CFontManager::shareFontManager()->getFarmIdFont().fontFile, adjustedFont(9));
        const float corner = static_cast<float>(getApp()->getGraphicsContext()->getScreenRoundedRectangleOffset());
        label->enableStroke({120, 110, 160}, 0);
        label->setAnchorPoint({1, 0.5f});
        // Half a tile above a row of full height, at the right, and further in where the screen
        // has rounded corners.
        label->setPosition(getWindow().width - adjusted(corner + 5), m_tileSize.height * 1.5f);
        addChild(label, Text, TagFarmId);
    }
    LogService::getInstance()->initSocketService();
}

void NewLoadingSceneV2::addVersionLabel()
{
    addAppVersion(this, TagVersion);
}

// The line of text and the bar

void NewLoadingSceneV2::setLoadingText(const char* text)
{
    // Text and shadow are separate labels, so both must always get the same string.
    m_text->setString(text);
    m_textShadow->setString(text);
}

void NewLoadingSceneV2::setProgressText(const char* text)
{
    m_progress->setString(text);
    m_progressShadow->setString(text);
}

void NewLoadingSceneV2::setProgress(float fraction)
{
    const float x = getWindow().width * fraction;
    // The mask is stretched to the width it should have. At 0.25 in a window of 1000, a mask 100
    // wide is scaled by 2.5 and ends at 250, where the head is put too.
    m_fillMask->setScaleX(x / m_fillMask->getContentSize().width);
    if (m_barHead)
        m_barHead->setPositionX(x);
}

void NewLoadingSceneV2::repositionLabel(bool centred)
{
    const float width = getWindow().width;
    const Point anchor{centred ? 0.5f : 0.f, 0.5f};
    m_text->setAnchorPoint(anchor);
    m_textShadow->setAnchorPoint(anchor);
    m_text->setPosition(width * (centred ? 0.5f : 0.05f), m_lineHeight);
    // A centred text comes without a percentage, so that label may stay where it was.
    if (!centred)
        m_progress->setPosition(width * 0.95f, m_lineHeight);
    const Point aside{1, -1};
    // The shadows lie one unit to the right and one below. They are placed last, because they
    // follow the positions set above.
    m_textShadow->setPosition(m_text->getPosition() + aside);
    m_progressShadow->setPosition(m_progress->getPosition() + aside);
}

void NewLoadingSceneV2::showProgress(bool visible)
{
    m_progress->setVisible(visible);
    m_progressShadow->setVisible(visible);
}

void NewLoadingSceneV2::showLoadingBar(bool visible)
{
    m_text->setVisible(visible);
    m_textShadow->setVisible(visible);
    // This brings back the percentage as well. A caller who wants only a text has to call
    // showText() afterwards.
    showProgress(visible);
    m_barBackground->setVisible(visible);
    m_fillMask->setVisible(visible);
    for (engine::Node* const node :
         {static_cast<engine::Node*>(m_barHead), static_cast<engine::Node*>(m_tipsBackground)})
        if (node)
            node->setVisible(visible);
}

std::string NewLoadingSceneV2::getRandomTip()
{
    constexpr int numberedTips = 3;
    // Picks one of "loading_Tips1" to "loading_Tips3". If that one has no text, the key without a
    // number serves instead.
    std::string tips = textOrNothing("loading_Tips" + std::to_string(engine::Random::next() % numberedTips + 1));
    if (tips.empty())
        tips = textOrNothing("loading_Tips");
    const std::vector<std::string> parts = split(tips, "#");
    // A text such as "a#b#c" holds three tips, and one of them is chosen. With no text at all the
    // tip is empty.
    return parts.empty() ? "" : parts[static_cast<size_t>(engine::Random::next()) % parts.size()];
}

// On stage

void NewLoadingSceneV2::onEnter()
{
    Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    GameUtil::playBackGroundSoundIfEnable(SceneTypeDefault);
    showLoadingBar(true);
    FX::delWaittingAnimation(this, 0);

    CQMEventCenter* const events = getApp()->getEventCenter();
    // These three are connected before the base class enters, for the same reason as the signals
    // there.
    events->sigChangeLightLoadToNormalLoad.connect(this, &NewLoadingSceneV2::onChangeLightLoadToNormalLoad);
    events->sigInitDataParsed.connect(this, &NewLoadingSceneV2::addFarmIdLabel);
    events->sigUnzippingProgress.connect(this, &NewLoadingSceneV2::onUpdateUnzippingProgress);
    LoadingScreen::onEnter();
    if (m_splash)
        m_splash->show();
    // Only a real start reads ahead, and only a real start writes the list, in startGame(). One
    // picture a frame leaves the splash and the bar time to be drawn.
    if (!m_isBackToOwnFarm)
        schedule({this, &NewLoadingSceneV2::readKnownPicture});
}

void NewLoadingSceneV2::readKnownPicture(float)
{
    // False means the list is used up, so the callback takes itself off the schedule.
    if (!m_knownPictures.readNext())
        unschedule({this, &NewLoadingSceneV2::readKnownPicture});
}

void NewLoadingSceneV2::onExit()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    // Must match the list in onEnter(); the base class disconnects its own signals.
    events->sigChangeLightLoadToNormalLoad.disconnect(this);
    events->sigInitDataParsed.disconnect(this);
    events->sigUnzippingProgress.disconnect(this);
    LoadingScreen::onExit();
    stopAllActions();
    if (m_isLightLoad)
        FX::delWaittingAnimation(this, 0);
    // Leaving this scene is the moment to begin loading in the background, but weak devices are
    // spared it.
    if (!getApp()->getDeviceContext()->isLowEndDevice())
        getApp()->getResourceManager()->scheduleBackgroundLoad();
}

void NewLoadingSceneV2::onSplashReady(SplashAble* splash)
{
    if (splash)
        addChild(splash, AboveEverything);
}

void NewLoadingSceneV2::onSplashDismiss()
{
    CustomAppController::sharedInstance()->dealWithLoginIds();
}

// What the loader tells

void NewLoadingSceneV2::onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count)
{
    // The base class goes first: it notes the type and hides the percentage, and the cases below
    // may then show it again.
    LoadingScreen::onStartLoadStep(step, type, count);
    // Comes with every step, so pictures read since the last step are let go as well.
    m_knownPictures.letGo();
    // The size is counted only while one of the two download steps runs; any other step ends the
    // count.
    if (type == LOADSTEP_DownloadSettings || type == LOADSTEP_DownloadResources)
        Zentik::QMHttpClient::instance()->startDownloadSize();
    else
        Zentik::QMHttpClient::instance()->stopDownloadSize();
    switch (type)
    {
    case LOADSTEP_WaitPostReturn:
        // The number of steps up to and including the unpacking. If that has index 4, there are 5,
        // and each step that begins adds a fifth to the bar. Without a loader it is 0, and the
        // steps don't move the bar.
        m_barSteps =
            getApp()->getGameLoader() ? getApp()->getGameLoader()->getStepIndex(LOADSTEP_CopyBuiltInResources) + 1 : 0;
        showText("loading_get_config");
        break;
    case LOADSTEP_CopyBuiltInResources:
        showUnpacking();
        break;
    case LOADSTEP_Login:
        // Hides text, bar and tips while the player logs in. The step that fetches the account
        // data brings them back.
        showLoadingBar(false);
        break;
    case LOADSTEP_GetAccountData:
        // The order matters: this also shows the percentage, and showText() hides it again.
        showLoadingBar(true);
        showText("loading_checking_update");
        break;
    default:
        break;
    }
    // The first steps fill the bar in equal parts.
    if (m_barStepsDone < m_barSteps)
        setProgress(static_cast<float>(++m_barStepsDone) / static_cast<float>(m_barSteps));
}

void NewLoadingSceneV2::showUnpacking()
{
    int done = 0, total = 0;
    CPreloadResourceManager::sharedInstance()->getProgress(done, total);
    // With something to unpack the text counts from 0%, and the unzipping signal moves it on.
    // Otherwise the bar is set full and the text stands alone.
    if (total > 0)
        return startCounting(localized("loading_unzip_resource"));
    setProgress(1);
    showText("loading_unzip_resource");
}

void NewLoadingSceneV2::onUpdateUnzippingProgress(int done, int total)
{
    onResourceDownloadProgress(done, total);
}

void NewLoadingSceneV2::onChangeLightLoadToNormalLoad()
{
    // Takes the flag and clears it in one step, so that only the first signal during a light load
    // has an effect.
    if (!std::exchange(m_isLightLoad, false))
        return;
    FX::delWaittingAnimation(this, 0);
    showLoadingBar(true);
}

// The farm

void NewLoadingSceneV2::updateLoadingProgress(int current, int count)
{
    constexpr float delay = 0.1f;
    // The game starts a tenth of a second later and not inside the loader's call. The schedule
    // repeats, so startGame() has to remove it.
    if (current == count)
        schedule({this, &NewLoadingSceneV2::startGame}, delay);
}

void NewLoadingSceneV2::startGame(float)
{
    // Showing the game may take this scene off the stage and drop its last reference, but members
    // are still read below.
    const engine::Ref<NewLoadingSceneV2> self(this);
    unschedule({this, &NewLoadingSceneV2::startGame});
    stopAllActions();
    // Noted while the pictures of the load are still in the cache, before the game is shown and
    // the sheet below is unloaded.
    if (!m_isBackToOwnFarm)
        KnownPictures::remember();
    startDisplayGame();
    if (m_isBackToOwnFarm && m_showsImageAd)
        AdCenter::instance()->showImageAd();
    getApp()->getTextureManager()->unloadTextureSheet("new_loading_v2");
    // A light load that turned into a normal one has cleared its flag by now, and so signs in too.
    if (!m_isLightLoad)
        signInOnce();
}

/// The platform's games service is tried once on each device.
void NewLoadingSceneV2::signInOnce()
{
    constexpr const char* triedKey = "GPGS_AUTO_LOGIN_ONCE";
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    // While the setting is off the mark isn't written, so a later start with the setting on still
    // makes its one attempt.
    if (!GlobalData::instance()->getConfigData()->getOpenGPGS() || defaults->getBool(triedKey))
        return;
    QMUtils::loginGooglePlay();
    // Marks the attempt, not its success: a player who declines isn't asked again by this method.
    // The flush writes the mark at once, so that it outlasts a sudden end of the game.
    defaults->setBool(triedKey, true);
    defaults->flush();
}
