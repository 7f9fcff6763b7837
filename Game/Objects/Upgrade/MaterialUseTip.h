#pragma once

#include "Engine/Base/Object.h"

#include <string>

class AreaBase;

/// Tells the player what material did to an object. Make one before the object gets it.
class MaterialUseTip
{
public:
    MaterialUseTip(AreaBase* object, int materialId);

    void show() const;

private:
    std::string describe() const;

    engine::Ref<AreaBase> m_object;
    int m_materialId;
    int m_oldLevel;
    bool m_wasUnderConstruction;
};
