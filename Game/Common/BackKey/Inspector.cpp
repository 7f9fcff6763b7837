/*
 * Holds the back key stack as plain pointers in order of arrival, the newest last. It owns none of
 * the objects, so each must be taken off before it dies.
 */
#include "Game/Common/BackKey/Inspector.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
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
    // Keeps entries unique and lifts a known object: with A and B on the stack, adding A gives B,
    // A.
    removeInspectObj(object);
    m_objects.push_back(object);
}

void Inspector::removeInspectObj(CActionToSysBar* object)
{
    // Compares addresses only, so it works from a destructor, and an absent object changes
    // nothing.
    m_objects.erase(std::remove(m_objects.begin(), m_objects.end(), object), m_objects.end());
}

void Inspector::removeAllInspectObj()
{
    // The running scene may stay while one of its farms loads anew, and with it an alert that waits for its answer.
    const engine::Node* const scene = engine::Director::instance()->getRunningScene();
    const engine::Node* const overEveryScene = ConstLayer::sharedInstance();
    std::erase_if(m_objects,
                  [&](const CActionToSysBar* object)
                  {
                      const auto* const node = dynamic_cast<const engine::Node*>(object);
                      const engine::Node* const parent = node ? node->getParent() : nullptr;
                      // The null test matters: without a running scene, scene is null too, and a
                      // parentless object would otherwise match it and stay.
                      return !parent || (parent != scene && parent != overEveryScene);
                  });
}
