#include "Framework/Resourcing/CRemoteResourceTable.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
void CRemoteResourceTable::saveLocalVersionInfo()
{
    NOT_BUILT_YET;
}
}
