#pragma once

#include <vector>

class CActionToSysBar;

/// The objects on stage that answer the back key. The last one is on top.
class Inspector
{
public:
    static Inspector* instance();

    /// An object that is there already moves to the top.
    void addInspectObj(CActionToSysBar* object);
    void removeInspectObj(CActionToSysBar* object);
    /// Those that lie over the farm, in the running scene itself or over every scene, stay.
    void removeAllInspectObj();
    const std::vector<CActionToSysBar*>& getInstVec() const { return m_objects; }

private:
    std::vector<CActionToSysBar*> m_objects;
};
