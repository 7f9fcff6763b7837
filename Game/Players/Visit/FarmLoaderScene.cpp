/*
 * Puts a loading screen over the running scene while another farm loads. create() builds it and
 * attaches it at once; init() stacks the picture held by FarmLoaderSceneLeader, a mask and the
 * loading layout. The picture must therefore be captured before create() is called. When the map
 * is ready, the game is displayed and, on a fast switch, the screen takes itself away.
 */
#include "Game/Players/Visit/FarmLoaderScene.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/ScreenPicture.h"
#include "Game/Players/Visit/FarmLoaderSceneLeader.h"
#include "Game/Players/Visit/VisitLimitNotice.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr int screenTag = 1; // in the running scene
}

// Null if init() fails. Without a running scene the screen is returned unattached, and onStage()
// won't find it.
FarmLoaderScene* FarmLoaderScene::create()
{
    auto* const screen = engine::make<FarmLoaderScene>();
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (screen && scene)
        scene->addChild(screen, 0, screenTag);
    return screen;
}

FarmLoaderScene* FarmLoaderScene::onStage()
{
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    // The cast also gives null if the node with this tag is of another type.
    return scene ? dynamic_cast<FarmLoaderScene*>(scene->childByTag(screenTag)) : nullptr;
}

FarmLoaderScene::FarmLoaderScene()
{
    // Set in the constructor, so it already holds when GameSceneLoader::init() runs.
    m_isLightLoad = true;
}

bool FarmLoaderScene::init()
{
    if (!GameSceneLoader::init())
        return false;
    // The picture is optional: if none was captured, the mask and the layout stand alone.
    if (engine::Texture* const picture = FarmLoaderSceneLeader::sharedInstance()->getTexture2D())
        addChild(createScreenCover(picture));
    addChild(MaskLayer::node(), 0);

    getApp()->getTextureManager()->loadTextureSheet("loading_neighbour.plist");
    engine::Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout("loading_neighbor01.ccbi", this, nullptr, true);
    if (!root)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // With the anchor in force, the position below places the root's anchor point rather than its
    // lower left corner.
    root->setIgnoreAnchor(false);
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    return true;
}

void FarmLoaderScene::showAlertWindowsForUpgradeVersion()
{
    constexpr float delay = 0.1f;
    // Runs once, a tenth of a second later, and not within this call.
    scheduleOnce({this, &FarmLoaderScene::showUpgradeAlert}, delay);
}

void FarmLoaderScene::showUpgradeAlert(float)
{
    constexpr int alertOrder = 20;
    addVisitLimitNotice(*this, alertOrder);
}

void FarmLoaderScene::onGameMapLoaderCompleted()
{
    // Holds the screen until the method ends: removeFromParent() may drop the last other
    // reference.
    const engine::Ref<FarmLoaderScene> self(this);
    startDisplayGame();
    // Otherwise the farm gets a scene of its own.
    if (GlobalData::instance()->getFastSwitch())
        removeFromParent();
}

static const auto binding = engine::ScriptClass<FarmLoaderScene, GameSceneLoader>("Game", "FarmLoaderScene")
                                .function("create", &FarmLoaderScene::create);
