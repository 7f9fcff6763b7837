#pragma once

#include "Engine/Base/Object.h"

#include <string>

/// Rewards players who install a new version.
class CUpdateGiftController : public engine::Object
{
public:
    /// The gift waits for the new version.
    bool needUpdate() const { return m_needUpdate; }
    const std::string& getDescription() const { return m_description; }
    void setUpdating(bool updating = true) { m_isUpdating = updating; }
    bool isUpdating() const { return m_isUpdating; }

private:
    bool m_needUpdate = false;
    std::string m_description;
    bool m_isUpdating = false;
};
