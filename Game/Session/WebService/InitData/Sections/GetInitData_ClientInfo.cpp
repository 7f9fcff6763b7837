/*
 * Stores the server's settings first and initialises the configuration data after that, in this
 * fixed order.
 */
#include "Game/Session/WebService/InitData/Sections/GetInitData_ClientInfo.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"

void GetInitData_ClientInfo::parse(Zentik::IDataObject* section)
{
    ServerStoredData::instance()->parseData(section);
    GlobalData::instance()->getConfigData()->initialize();
}
