#pragma once

#include "Engine/Base/Dictionary.h"

#include <vector>

/// What the skill script computed for one cast: targets and amounts. What is missing counts as 0.
class SkillOutputData
{
public:
    /// Keeps a copy. False for null.
    bool init(engine::Dictionary* output);

    int getValue() const;
    /// Adds the catalogue ids of the producers that may be chosen.
    void getTargetId(std::vector<int>& ids) const;
    /// Adds the products that are refused.
    void getBlackIds(std::vector<int>& ids) const;
    int getNum() const;
    /// Percent.
    float getExtraCoinRate() const;

private:
    engine::Ref<engine::Dictionary> m_output;
};
