/*
 * Picks the reader class from the protocol number and hands back a new object at each call.
 */
#include "Game/Application/CQMObjectFactory.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CMPReader.h"

Zentik::IDataReader* CQMObjectFactory::createDataReader(int protocol)
{
    if (protocol == Zentik::IDataObject::MsgPack)
        return new Zentik::CMPReader;
    return new Zentik::CJSONReader;
}
