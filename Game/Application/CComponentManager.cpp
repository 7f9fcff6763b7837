#include "Game/Application/CComponentManager.h"

#include "Game/Application/CQMObjectFactory.h"

CComponentManager::CComponentManager()
{
    setObjectFactory(engine::Ref<CQMObjectFactory>::adopt(new CQMObjectFactory));
}
