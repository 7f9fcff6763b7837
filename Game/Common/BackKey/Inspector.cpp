#include "Game/Common/BackKey/Inspector.h"

#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

Inspector* Inspector::instance()
{
    static constinit Zentik::Lasting<Inspector> inspector;
    return inspector.get();
}

void Inspector::addInspectObj(CActionToSysBar* object)
{
    if (!object)
        return;
    removeInspectObj(object);
    m_objects.push_back(object);
}

void Inspector::removeInspectObj(CActionToSysBar* object)
{
    m_objects.erase(std::remove(m_objects.begin(), m_objects.end(), object), m_objects.end());
}

void Inspector::removeAllInspectObj()
{
    std::erase_if(m_objects,
                  [](const CActionToSysBar* object)
                  {
                      const auto* const node = dynamic_cast<const engine::Node*>(object);
                      return !node || node->getParent() != ConstLayer::sharedInstance();
                  });
}
