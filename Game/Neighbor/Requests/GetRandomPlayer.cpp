/*
 * Asks the server for a number of random players, parses the reply into the list in GlobalData and
 * then signals that it is there. A failed request only closes the loading screen.
 */
#include "Game/Neighbor/Requests/GetRandomPlayer.h"

#include "Game/Application/GameApplication.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/WebService/InitData/ParseHelper.h"

GetRandomPlayer::GetRandomPlayer(int count)
{
    initWithMobile();
    setRequestType("getRandomPlayer");
    addActionParams("getRandomPlayer", true);
    // The number travels as text: 5 becomes "5". No range is checked, so -1 would go out as "-1".
    // The temporary string lives until the call returns.
    addEntry("count", std::to_string(count).c_str());
}

void GetRandomPlayer::process(Zentik::IDataObject* reply)
{
    // The list is filled before the signal below, so listeners find the new players in it.
    ParseHelper::parsePlayerListData(reply, GlobalData::instance()->randomPlayerList.get(), true);
    getApp()->getEventCenter()->sigRandomPlayersFetched();
}

void GetRandomPlayer::processError()
{
    // No fetched signal is sent here, so listeners hear nothing of a failure.
    CLoadingScreen::dismiss();
}
