#pragma once

#include "Library/Util/CSingleton.h"

#include <string>

/// Remembers the home's state and its chosen furniture for scripts.
class VavuzuStateController : public Zentik::CSingleton<VavuzuStateController>
{
public:
    std::string getVavuzuState() const { return m_state; }
    void setVavuzuState(const std::string& state) { m_state = state; }
    int getFurniturelOid() const { return m_furniture; }
    void setFurniturelOid(int objectId) { m_furniture = objectId; }

private:
    std::string m_state;
    int m_furniture = 0;
};
