/*
 * Builds a POST request that names the warehouse of the current scene, the local time in seconds
 * and one "tosnsid[]" entry for each friend's id; an empty list adds none.
 */
#include "Game/Players/SendGifts/InviteFriendToFinishWarehouse.h"

#include "Engine/Platform/Clock.h"
#include "Game/Goods/Warehouse/BuildingUI.h"

InviteFriendToFinishWarehouse::InviteFriendToFinishWarehouse(const std::vector<std::string>& ids)
{
    initWithMobile();
    setRequestType("sendSpecialInvites");
    setWebMethod(Zentik::WebMethodPost);
    addActionParams("sendSpecialInvites", true);
    addInt64("localtime", engine::Clock::seconds());
    addInt32("itemid", BuildingUI::getWareHouseIdByScene());
    for (const std::string& id : ids)
        addArrayEntry("tosnsid[]", id.c_str());
}
