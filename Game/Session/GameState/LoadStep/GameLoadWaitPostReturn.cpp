/*
 * Holds the load back until pending actions are saved, with touches switched off meanwhile. If
 * nothing is pending, execute() goes straight to postCompleted(); otherwise the signal
 * sigPostCompleted leads there. setWaiting() keeps the touches, the connection and the flag in
 * step with each other.
 */
#include "Game/Session/GameState/LoadStep/GameLoadWaitPostReturn.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"

GameLoadWaitPostReturn::~GameLoadWaitPostReturn()
{
    // A load that is given up must not leave the game without touches.
    if (m_isWaiting)
        setWaiting(false);
}

void GameLoadWaitPostReturn::execute()
{
    if (QMGameStateManager::sharedManager()->isIdle())
        return postCompleted();
    // Connects before posting, so that a save which ends within the call is not missed.
    setWaiting(true);
    QMGameStateController::instance()->postActions(false);
}

void GameLoadWaitPostReturn::postCompleted()
{
    setWaiting(false);
    if (!m_delegate)
        return;
    // The scene has to be current before the report, since the load may go on or end within it.
    controllers()->getSceneManager()->setCurrentScene(m_scene);
    m_delegate->onStepCompleted(nullptr, this);
}

void GameLoadWaitPostReturn::setWaiting(bool waits)
{
    m_isWaiting = waits;
    engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(!waits);
    auto& saved = getApp()->getEventCenter()->sigPostCompleted;
    // Disconnecting first leaves one connection at most, however often waiting is switched on.
    saved.disconnect(this);
    if (waits)
        saved.connect(this, &GameLoadWaitPostReturn::postCompleted);
}
