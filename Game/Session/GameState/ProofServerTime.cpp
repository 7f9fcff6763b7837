/*
 * Requests the server's time behind a loading screen, which is taken away after an error as well
 * as after an answer.
 */
#include "Game/Session/GameState/ProofServerTime.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Library/Debugging/LogTypes.h"

void ProofServerTime::startProofServerTime()
{
    CLoadingScreen::dismiss();
    CLoadingScreen::show(false);
    (new ProofServerTime)->send();
}

ProofServerTime::ProofServerTime()
{
    initWithMobile();
}

void ProofServerTime::processError()
{
    CLoadingScreen::dismiss();
}

void ProofServerTime::process(Zentik::IDataObject* root)
{
    // An answer without "ts" sets no error. Only a time that syncServerTime() turns down is
    // reported as FarmIsOld.
    if (root && root->hasKey("ts") && !QMGameStateController::syncServerTime(root->tryGetDouble("ts")))
        setError(LogCategory::Network, ErrorCode::FarmIsOld, "serverTime error");
    CLoadingScreen::dismiss();
}
