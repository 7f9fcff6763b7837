/*
 * Takes a picture of the farm in the middle of drawing and opens the visit's loading screen over
 * it. coverFarm() hangs this node above the scene's other children; visit() then runs when the
 * frame reaches it, does its work and removes the node. The picture stays here for FarmLoaderScene
 * to read, until it is cleared or captured again.
 */
#include "Game/Players/Visit/FarmLoaderSceneLeader.h"

#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Farm/Scene/ScreenPicture.h"
#include "Game/Players/Visit/FarmLoaderScene.h"
#include "Library/Util/Lasting.h"

FarmLoaderSceneLeader* FarmLoaderSceneLeader::sharedInstance()
{
    // One object for all visits: it leaves the scene after its work and can be added again.
    static Zentik::Lasting<FarmLoaderSceneLeader> one;
    return one.get();
}

void FarmLoaderSceneLeader::coverFarm()
{
    // A node with a high order is drawn late, so the capture holds what the lower ones have drawn
    // before it.
    constexpr int aboveAll = 1000010086;
    if (engine::Scene* const stage = engine::Director::instance()->getRunningScene())
        stage->addChild(sharedInstance(), aboveAll);
}

void FarmLoaderSceneLeader::visit()
{
    // A script may have opened the loading screen itself.
    if (!FarmLoaderScene::onStage())
    {
        // Must come before create(), whose init() reads the picture.
        captureBkImage();
        // What is drawn now gets the next touches: none may reach the farm below.
        if (FarmLoaderScene* const screen = FarmLoaderScene::create())
            screen->visit();
    }
    // Done in both cases, so the next frame doesn't come through here again.
    removeFromParent();
}

void FarmLoaderSceneLeader::captureBkImage()
{
    m_picture = captureScreen();
}

void FarmLoaderSceneLeader::clearTexture()
{
    m_picture = nullptr;
}

engine::Texture* FarmLoaderSceneLeader::getTexture2D() const
{
    return m_picture.get();
}

static const auto binding = engine::ScriptClass<FarmLoaderSceneLeader, engine::Node>("Game", "FarmLoaderSceneLeader")
                                .function("sharedInstance", &FarmLoaderSceneLeader::sharedInstance)
                                .method("getTexture2D", &FarmLoaderSceneLeader::getTexture2D);
