/*
 * Sends one named action of the dish table and brings the answer back to the table on the map. The
 * name is also the request type, by which onRequestUpdateDone() tells the answers apart.
 */
#include "Game/Houses/DishTable/CDishTableUpdateRequest.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/UI/Panel/CLoadingScreen.h"

namespace
{
// Empty on the player's own farm, which matches a request that never got setNeighbor().
std::string getVisitedUid()
{
    return GlobalData::instance()->isMyFarm() ? std::string()
                                              : controllers()->getNeighborController()->getLastVisitedNeighborUid();
}
}

CDishTableUpdateRequest::CDishTableUpdateRequest(const char* name)
{
    initWithMobile();
    setRequestType(name);
    addActionParams(name, true);
}

void CDishTableUpdateRequest::setNeighbor(const std::string& uid)
{
    m_neighborUid = uid;
    addEntry("neighborid", uid.c_str());
}

void CDishTableUpdateRequest::process(Zentik::IDataObject* root)
{
    CLoadingScreen::dismiss();
    CDishTable* const table = CDishTable::getInstanceIfExist();
    // Drops an answer that comes too late: one asked for at neighbour A is ignored at neighbour
    // B's and at home.
    if (table && getVisitedUid() == m_neighborUid)
        table->onRequestUpdateDone(getRequestType().c_str(), root);
}

void CDishTableUpdateRequest::processError()
{
    CLoadingScreen::dismiss();
    CWebService::processError();
}
