#pragma once

#include "Framework/DataBase.h"

/// One platform achievement of the configuration.
class AchievementData : public DataBase
{
public:
    using DataBase::DataBase;

    const char* getId() const;
    void setId(const char* id);
    /// The game event that it follows.
    const char* getType() const;
    void setType(const char* type);
    const char* getTarget() const;
    void setTarget(const char* target);
    int getQuantity() const;
    void setQuantity(int quantity);
    /// Percent.
    float getProgress() const;
    void setProgress(float progress);
};
