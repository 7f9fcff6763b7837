/*
 * Requests a number of random players, puts them into the shared random list and then announces
 * them.
 */
#include "Game/Players/Neighbours/Requests/GetRandomPlayer.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Game/UI/Panel/CLoadingScreen.h"

GetRandomPlayer::GetRandomPlayer(int count)
{
    initWithMobile();
    setRequestType("getRandomPlayer");
    addActionParams("getRandomPlayer", true);
    addEntry("count", std::to_string(count).c_str());
}

void GetRandomPlayer::process(Zentik::IDataObject* reply)
{
    // The list is replaced, so players from an earlier request don't mix with these. It is filled
    // before the event, whose listeners may read it.
    ParseHelper::parsePlayerListData(reply, GlobalData::instance()->randomPlayerList.get(), true);
    getApp()->getEventCenter()->sigRandomPlayersFetched();
}

void GetRandomPlayer::processError()
{
    CLoadingScreen::dismiss();
}
