/*
 * Sends the request to help a neighbour's rare plant and passes the outcome on as an event. The
 * constructor fills in the scene, the plant and the neighbour; then either process or processError
 * releases the help lock and the loading display before it signals success or failure.
 */
#include "Game/Objects/RareSeeds/HelpNeighborRareSeeds.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
/// The panel that asked may be gone.
void allowNextHelp()
{
    RareSeedsController::getInstance()->setBuddyHelpLocked(false);
    GameScene::sharedInstance()->removeLoading();
}
}

HelpNeighborRareSeeds::HelpNeighborRareSeeds(const std::string& neighborUid, int objectId) : m_oid(objectId)
{
    const bool isIsland = currentScene() == SceneTypeSecondFarm;
    initWithMobile();
    setRequestType("rareSeedsHelp");
    addActionParams("rareSeedsHelp", true);
    addEntry("scene", isIsland ? "2" : "1");
    addEntry("oid", std::to_string(objectId).c_str());
    addEntry("neighbor_id", neighborUid.c_str());
}

void HelpNeighborRareSeeds::process(Zentik::IDataObject* root)
{
    // Comes before the signals, so that a listener already finds the lock open.
    allowNextHelp();
    Zentik::IDataObject* const error = Zentik::getMember(root, "error");
    // A missing or empty error, or one that is no string, leaves the text empty, which counts as
    // success.
    const std::string text = error && error->isString() ? error->getString() : "";
    CQMEventCenter* const events = getApp()->getEventCenter();
    if (text.empty())
        events->sigHelpNeighborRareSeedsSucceed(m_oid);
    else
        events->sigHelpNeighborRareSeedsFailed(m_oid, text);
}

/// The player has heard of the failure already.
void HelpNeighborRareSeeds::processError()
{
    CWebService::processError();
    allowNextHelp();
    // The empty text tells listeners that there is no message to show.
    getApp()->getEventCenter()->sigHelpNeighborRareSeedsFailed(m_oid, "");
}
