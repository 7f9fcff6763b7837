/*
 * Puts the log-in panel on the running scene and completes on the first authorised answer. Later
 * runs complete at once.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepLogin.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Loading/GameLoginLayer.h"

void GameLoadStepLogin::execute()
{
    // A load that begins again needs no second log-in.
    if (m_isLoggedIn)
        return complete();
    auto& ended = getApp()->getEventCenter()->sigUserAuth;
    // A repeated execute() would otherwise leave two connections.
    ended.disconnect(this);
    ended.connect(this, &GameLoadStepLogin::onUserAuth);
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->addChild(GameLoginLayer::scene(false));
}

void GameLoadStepLogin::onUserAuth(bool authorised)
{
    // A refused log-in keeps the connection, so the step goes on waiting for another try.
    if (!authorised)
        return;
    // Disconnects before complete(), which may end this step.
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    m_isLoggedIn = true;
    complete();
}
