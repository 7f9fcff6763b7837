/*
 * Sends the address of the player's picture with an id for the account channel, then takes over
 * the picture that the server returns.
 */
#include "Game/Players/SocialNetwork/SetUserPic.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Library/Util/CEncoding.h"

SetUserPic::SetUserPic(const std::string& url)
{
    initWithMobile();
    setRequestType("setUserPic");
    addActionParams("setUserPic", true);
    // Escapes characters such as & and =, which would otherwise have a meaning of their own in a
    // query.
    addEntry("pic", Zentik::urlEncode(url).c_str());
    addPlatform();
}

// The alias itself is the entry's key: gamecenter goes with gamecenterID, googleplay with the
// Google Play id, and another alias with the social user's id.
void SetUserPic::addPlatform()
{
    CAccountManager& accounts = *controllers()->getAccountManager();
    const std::string alias = accounts.getChannelAlias();
    std::string id = controllers()->getSNSManager()->getCurrentSNSUser().id;
    if (alias == "gamecenter")
        id = GlobalData::instance()->gamecenterID;
    else if (alias == "googleplay")
        id = accounts.getGooglePlayUser().id;
    addEntry(alias.c_str(), id.c_str());
}

void SetUserPic::process(Zentik::IDataObject* reply)
{
    // A non-empty error keeps the old picture.
    if (*reply->getString("error", ""))
        return;
    GlobalData::instance()->getPlayerData()->setPic(reply->getString("pic", ""));
    // Runs after setPic(), so the script finds the new picture.
    CLuaHelper::executeGlobalFunction("farmstatus/avatarUtil.lua", "refreshCurrentAvatar");
}
