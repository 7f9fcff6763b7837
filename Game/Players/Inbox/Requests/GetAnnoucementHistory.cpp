/*
 * Fetches past announcements from an address supplied by the message controller and refills the
 * controller with them. The old ones are cleared only once the answer has a base url and an array,
 * so an incomplete answer leaves them in place. Every answer, parsed or text, ends the request as
 * a success.
 */
#include "Game/Players/Inbox/Requests/GetAnnoucementHistory.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Players/Inbox/AnnoucementData.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Session/Application/GameApplication.h"

GetAnnoucementHistory::GetAnnoucementHistory()
{
    initWithUrl(controllers()->getMessageController()->getAnnoucementHistoryUrl());
    // Missing news are no reason to stop the player.
    setWillIgnoreError(true);
}

void GetAnnoucementHistory::process(Zentik::IDataObject* root)
{
    const std::string url = root->getString("url", "");
    Zentik::IDataObject* const history = root->getObject("history");
    if (!url.empty() && history && history->isArray())
    {
        CMessageController* const controller = controllers()->getMessageController();
        controller->clearAnnoucementData();
        for (Zentik::IDataObject* const entry : Zentik::DataElements(history))
        {
            AnnoucementData* const announcement = AnnoucementData::create();
            announcement->setTitle(entry->getString("title", ""));
            // The two parts are joined as they are, with no separator added between them.
            announcement->setUrl(url + entry->getString("file", ""));
            const std::string time = entry->getString("start_time", "");
            // Keeps the part before the first space: "2020-01-02 10:00" becomes "2020-01-02".
            // Without a space, find gives npos and substr keeps the whole text.
            announcement->setTime(time.substr(0, time.find(' ')));
            controller->addAnnoucementData(announcement);
        }
    }
    end(true);
}

// A plain text holds no list to read, so it just ends the request and counts as handled.
bool GetAnnoucementHistory::process(const char*)
{
    end(true);
    return true;
}

void GetAnnoucementHistory::onEnd(bool)
{
    getApp()->getEventCenter()->sigAnnouncementHistoryDone();
}
