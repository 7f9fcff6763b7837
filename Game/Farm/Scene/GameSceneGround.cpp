/*
 * Prepares the pictures and the ground of the farm scene, and sets the camera's first zoom. The
 * texture setup loads the shared sheets and rebuilds the atlas when files or colour depth have
 * changed. After that the frame refresh keeps an eye on memory and posts a cleanup when unused
 * pictures pile up. The ground is one tiled map under a fixed tag in the pan-zoom layer. Changing
 * the theme swaps it, and the plain map stands in when a themed one can't be made. The graphics
 * context holds the colour depth, and the other steps ask it there.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/GameMapBorderLayer.h"
#include "Game/Farm/Map/Ground/QMTMXTiledMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/Building/ShipToSF.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/QMCheckWindow.h"
#include "engine-additions/TextureSet.h"

#include <algorithm>
#include <cmath>
#include <utility>

using engine::Point;
using engine::TextureCache;

namespace
{
constexpr int groundOfHome = 6000001;
constexpr int groundOfSecondFarm = 6000003;

ConfigData* config()
{
    return GlobalData::instance()->getConfigData();
}

/// New files have come since the layouts and pictures were read.
bool isResourceUpdated()
{
    // The reader's flag counts on the home scene. Elsewhere it counts only if the config allows
    // clearing there, so until then the flag stays set and is acted on later.
    const bool counts = config()->getClearCacheInIsland() || currentScene() == SceneTypeDefault;
    return counts && engine::LayoutReader::isResourceUpdated();
}

void dropUnusedPictures()
{
    engine::SpriteFrameCache::instance()->removeUnused();
    TextureCache::instance()->removeUnused();
}

/// Closed panels leave their pictures behind. Above the server's limit they go, and are read again when they are
/// needed.
void limitUnusedPictures()
{
    // What is shown may take more than the limit. Then it must grow by a quarter to be looked at again.
    static double inUse = 0; // megabytes
    const TextureCache& pictures = *TextureCache::instance();
    const double usage = pictures.getUsage();
    // The mark follows usage down, so one crowded moment doesn't raise the threshold for good.
    // With a limit of 200 and 240 left after a cleanup, the next one comes above 300. If usage
    // then falls to 100, the mark gives 125 and the limit of 200 decides again.
    inUse = std::min(inUse, usage);
    if (!pictures.isMemoryCheck() || usage <= std::max<double>(pictures.getUsageLimit(), inUse * 1.25))
        return;
    // The drop is handed to the director instead of being done in the middle of this call. The
    // mark is taken after the drop, so it holds what couldn't be freed.
    engine::Director::instance()->post(
        []
        {
            dropUnusedPictures();
            inUse = TextureCache::instance()->getUsage();
        });
}

/// A larger farm shows more kinds of things.
int getAtlasSide(SceneType scene)
{
    // The larger of the config's step and the one stored on the device wins, so the device can
    // raise the step but not lower it.
    const int step =
        std::max(config()->getAndroidTextureSetBaseLen(), engine::UserDefaults::instance()->getInt("texSetSize"));
    constexpr int smallest = 1024;
    // The home farm grows by map width. With a step of 100, a width of 48 gives 48 / 4 - 12 = 0
    // steps and a side of 1024, and a width of 64 gives 4 steps and 1424. The division drops any
    // remainder.
    if (currentScene() == SceneTypeDefault)
        return smallest + (static_cast<int>(GlobalData::instance()->getCurrentMapSize().width) / 4 - 12) * step;
    // Other farms grow by unlocked tiles, with 30 more per step. With a step of 100, three tiles
    // give 1024 and five give 1024 + 2 * 130 = 1284.
    return smallest + (controllers()->getMapTileController(scene)->getUnlockTileCountTotally() - 3) * (step + 30);
}

/// Whether the script takes the theme.
bool tellThemeScript(int themeId, const char* name)
{
    CLuaHelper::Values results;
    // Only an answer of 1 counts as taken; any other number is a refusal. The results list is
    // needed for the call but isn't read.
    return CLuaHelper::dispatch("farm_theme/launcher.lua", "farm_theme_dispatch", "changeTheme", {themeId, name},
                                results, 0) == 1;
}

// Theme 7 on Android gives "/farm_theme/7_android_0/map.tmx" under the cache root. Whether the
// file is there isn't checked here; the caller copes with a map that can't be created.
std::string getThemedGround(int themeId)
{
    const char* const platform = GlobalData::instance()->isAndroid() ? "android" : "ios";
    return getApp()->getResourceManager()->getCacheRootPath() + "/farm_theme/" + std::to_string(themeId) + "_" +
           platform + "_0/map.tmx";
}
}

// Pictures

void GameScene::initTextureSet()
{
    TextureCache* const pictures = TextureCache::instance();
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // The raised level is meant for the three sheets below alone. It is put back afterwards, so
    // that later loads run with the level that was set before.
    const int holdLevel = pictures->getHoldLevel();
    pictures->setHoldLevel(3);
    for (const char* sheet : {"HUDpanelui.plist", "general.plist", "fx.plist"})
        textures->loadTextureSheet(sheet);
    pictures->setHoldLevel(holdLevel);

    pictures->setUsageLimit(config()->getAndroidMemoryLimit());
    TextureSet* const atlas = TextureSet::sharedInstance();
    // Both answers are kept, because the block below resets the flag, and the early return further
    // down still has to know what was found.
    const bool isUpdated = isResourceUpdated();
    const bool hasDepthChanged = atlas->isUse16Bits() != isIn16BitsMode();
    if (isUpdated || hasDepthChanged)
    {
        clearHideScene(false);
        engine::LayoutReader::cleanCache();
        dropUnusedPictures();
        // Without this the next call would find the same update again and throw everything away
        // once more.
        engine::LayoutReader::setResourceUpdated(false);
    }
    // This stands before the early return, so a changed config takes effect even when nothing is
    // rebuilt.
    atlas->setConfigEnable(config()->getIsTextureSetEnable());
    // Shared by all scenes. The first call does the full setup, and later ones do it again only
    // after an update or a change of depth.
    static bool isPrepared = false;
    if (isPrepared && !isUpdated && !hasDepthChanged)
        return;

    isPrepared = true;
    textures->setPlistToTexEnabled(config()->getPlistLoadToTextset());
    if (config()->getIsTextureSetEnable())
        atlas->clear(getAtlasSide(m_ownerScene), isIn16BitsMode());
    {
        // It lives just for this block, so it covers the loading of this one sheet and ends before
        // the decorations are read.
        const AtlasSwitch atlasSwitch;
        textures->loadTextureSheet(QMUtils::getAvailableResourcePath("fxOnMap.plist").c_str());
    }
    // An empty path means that the sheet isn't available, and the farm goes on without it.
    const std::string decorations = QMUtils::getAvailableResourcePath("decorations_fx/decorations_fx.plist");
    if (!decorations.empty())
        textures->loadTextureSheetToTexSet(decorations.c_str());
}

void GameScene::refresh()
{
    // The phone takes its time to answer, so it isn't asked in every frame.
    static int64_t askedAt = 0;
    const int64_t now = engine::Clock::seconds();
    // The new time is stored and compared with the old one in a single step. At 60 frames a second
    // about one call in 60 gets past this line.
    if (now == std::exchange(askedAt, now))
        return;
    TextureCache::instance()->setMemoryLeft(QMUtils::getTotalSystemAvailableMemorySize());
    limitUnusedPictures();
}

bool GameScene::isIn16BitsMode()
{
    return getApp()->getGraphicsContext()->is16BitMode();
}

// Changes the colour depth, with everything that was read at the old one, and then loads the game
// again. Asking for the depth already in use does nothing.
void GameScene::switchTo16BitsMode(bool on)
{
    if (on == isIn16BitsMode())
        return;
    getApp()->getGraphicsContext()->set16BitMode(on);
    ServerStoredData::instance()->setBoolForKey("16bit", on);
    TextureCache* const pictures = TextureCache::instance();
    // With the check off, the limit on unused pictures does nothing while all of them are removed
    // and read anew. This method doesn't turn it on again.
    pictures->setMemoryCheck(false);
    pictures->removeAll();
    // The first folder is the one left and the second the one to read from: "android_ld" goes with
    // 16 bits, "android" with full depth.
    pictures->changeRestoreFolder(on ? "android" : "android_ld", on ? "android_ld" : "android");
    engine::SpriteFrameCache::instance()->removeFramesOfAll();
    // Progress is saved before the load begins.
    controllers()->save();
    getApp()->startLightLoad(false);
}

void GameScene::showSwitch16BitsAlert(bool toSmall)
{
    constexpr int order = BIGGER_ZORDER + 1;
    // A lesson lets nothing load anew, and both kinds of pictures would take more memory than one.
    if (toSmall == isIn16BitsMode() || childByTag(switchDepthAlertTag) || CGuideService::instance()->isInGuideMode())
        return;
    // While the cache hasn't been purged, the player is asked, with a way to cancel. After a purge
    // a window with a box for not showing it again comes instead.
    if (!engine::Director::instance()->isCachePurged())
    {
        QMAlertWindow* const question = QMAlertWindow::create(Zentik::localized(toSmall ? "sw_sd" : "sw_hd"), this,
                                                              Zentik::localized("OK"), Zentik::localized("cancel"));
        return addChild(question, order, switchDepthAlertTag);
    }

    const char* const silenced = "not_show_lite";
    // Both the server's data and this device must have the mark. If either lacks it, the window
    // still comes.
    if (ServerStoredData::instance()->getBoolForKey(silenced, false) &&
        engine::UserDefaults::instance()->getBool(silenced))
        return;
    // The reference takes over the new window and lets go at the end of this method; from then on
    // the scene keeps it as its child.
    const auto question = engine::Ref<QMCheckWindow>::adopt(
        new QMCheckWindow(Zentik::localized("sw_sd_l_m"), this, "",
                          Zentik::localized("buddy_help_fertilizer_dont_show"), Zentik::localized("OK")));
    addChild(question, order, switchDepthAlertTag);
}

// The ground

std::string GameScene::getTileMapPath(bool ofSecondFarm, bool downloaded)
{
    // A caller can ask for the second farm's ground from anywhere, but on the second farm the home
    // ground can't be asked for. The plain home path is "localItemResources/6000001/".
    const int ground = ofSecondFarm || isOnSecondFarm() ? groundOfSecondFarm : groundOfHome;
    const std::string root = downloaded ? QMUtils::getResourcePath() : "localItemResources";
    return root + "/" + std::to_string(ground) + "/";
}

// Puts the plain ground in place of whatever stands under the tag. The result is null without a
// pan-zoom layer or when the map can't be created, and in the latter case the former ground is
// already gone.
QMTMXTiledMap* GameScene::addTileMap()
{
    if (!m_panZoomLayer)
        return nullptr;
    m_panZoomLayer->removeChildByTag(TmxMapTag);
    GlobalData* const session = GlobalData::instance();
    std::string path = getTileMapPath(false, false) + "map.tmx";
    if (session->getHalloweenThemeEnabled())
    {
        const std::string festive = getTileMapPath(false, true) + "mapH.tmx";
        // The festive map must be wanted and also be downloaded; otherwise the plain path stays.
        if (session->updateMainFarmHalloweenThemeStatus() && QMUtils::fileExistsAtPath(festive))
            path = festive;
        // The script has the last word on the path, and an empty answer leaves it as it is.
        const std::string other = CLuaHelper::askText("common/util.lua", "checkMapPath", {path});
        if (!other.empty())
            path = other;
    }
    QMTMXTiledMap* const ground = QMTMXTiledMap::create(path.c_str());
    if (ground)
        addGround(ground);
    return ground;
}

void GameScene::addGround(QMTMXTiledMap* ground, const Point& place)
{
    ground->setScale(engine::Director::instance()->getContentScaleFactor());
    ground->setAnchorPoint({0.5f, 0.5f});
    m_panZoomLayer->addChild(ground, 0, TmxMapTag);
    // A point of zero stands for no given place. A given place also leaves the layer's size alone,
    // so the camera's bounds don't change when a theme is swapped.
    if (place != Point())
        return ground->setPosition(place);
    const engine::Size size = Zentik::CGraphicsUtil::convertSizeToPixels(ground->getContentSize());
    // The anchor is in the middle, so half the size puts the lower left corner on the layer's
    // origin. A ground of 2000 by 1200 pixels stands at 1000, 600.
    ground->setPosition(Point(size.width / 2, size.height / 2));
    m_panZoomLayer->setContentSize(size);
}

void GameScene::changeTheme(int themeId, const char* name)
{
    if (!m_panZoomLayer || m_panZoomLayer->getChildCount() == 0)
        return;
    // If the theme is the same but no ground stands, the whole way below is taken so that one gets
    // built.
    engine::Node* const former = m_panZoomLayer->childByTag(TmxMapTag);
    if (former && themeId == m_currentTheme)
    {
        tellThemeScript(themeId, name);
        return;
    }

    // Border, ship and the other script hear of the theme before the theme script answers, so they
    // are told even if it refuses. The current theme is then left unchanged, and a later call
    // tries again.
    GameMapBorderLayer::applyTheme(themeId);
    if (ShipToSF* const ship = ShipToSF::sharedInstance())
        ship->applyTheme(themeId);
    CLuaHelper::Values results;
    CLuaHelper::dispatch("vavuzu/controller.lua", "vavuzu_applyTheme", "default", {themeId}, results, 0);
    if (!tellThemeScript(themeId, name))
    {
        // It may be missing. The farm still needs something to stand on.
        if (!former)
            addTileMap();
        return;
    }

    // Read before the removal, which may free the former ground.
    const Point place = former ? former->getPosition() : Point();
    m_panZoomLayer->removeChildByTag(TmxMapTag);
    m_currentTheme = themeId;
    // Themes of zero or less use the plain ground, as does a themed map that can't be created.
    // That way centres the ground anew instead of keeping the place.
    QMTMXTiledMap* const themed = themeId > 0 ? QMTMXTiledMap::create(getThemedGround(themeId).c_str()) : nullptr;
    if (themed)
        addGround(themed, place);
    else
        addTileMap();
}

// How the farm shows first

void GameScene::initPanZoomLayerScale()
{
    LayerPanZoom* const camera = sharedInstance()->getPanZoomLayer();
    if (!camera || !gameMap)
        return;
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The tighter of the two ratios decides. A window of 1920 by 1080 on a map of 4800 by 3600
    // gives 0.4 and 0.3, so fit is 0.3 - 0.03 = 0.27, unless the screen's own lower bound is
    // larger.
    const double fit = std::max<double>(std::min(window.width / static_cast<float>(gameMap->getScreenWidth()),
                                                 window.height / static_cast<float>(gameMap->getScreenHeight())) -
                                            0.03,
                                        screen->adjustedScale(0.1f));
    const bool isSecondFarm = isOnSecondFarm();
    if (!GlobalData::instance()->isMyFarm())
    {
        // A visit doesn't use the stored zoom. With a fit of 0.27 the smallest scale is about
        // 0.319, and the camera starts a tenth above it, at about 0.35.
        const auto smallest = static_cast<float>(fit * 1.18);
        camera->setMinScale(smallest);
        camera->setMinScaleValue(smallest);
        sceneMoveToNode(gameMap.get(), 0.5f, isSecondFarm ? 0.5f : 0.85f, 0, smallest * 1.1f);
        return;
    }

    const float smallest = std::min(static_cast<float>(fit * 1.3), screen->adjustedScale(PANZOOM_MIN_SCALE));
    camera->setMinScale(smallest);
    camera->setMinScaleValue(smallest);
    // Each scene has its own key, so the two farms don't share a zoom.
    const std::string key = "PANZOOM_LAST_SCALE_" + std::to_string(m_ownerScene);
    float zoom = ServerStoredData::instance()->getFloatForKey(key.c_str(), smallest * 1.5f);
    // NaN fails every comparison, so it would pass through the min and max below and reach the
    // camera.
    if (std::isnan(zoom))
        zoom = 1;
    // The start keeps a tenth away from both ends of the range, so there is room to zoom either
    // way.
    zoom = std::min(std::max(zoom, smallest * 1.1f), screen->adjustedScale(PANZOOM_MAX_SCALE) * 0.9f);
    const auto tiles = static_cast<float>(gameMap->getMapWidth() + gameMap->getMapHeight());
    // On the home farm the target moves with the map's size: 100 by 100 tiles give -700. The
    // second farm is centred on its own origin.
    const Point target(0, isSecondFarm ? 0 : -tiles * 3.5f);
    GameUtil::sceneMoveToPosition(gameMap->convertToWorldSpaceAR(target), 0.5f, 0.5f, 0, zoom);
}
