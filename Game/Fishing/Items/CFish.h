/*
 * Keeps a fish's changing values as plain numbers beside a reference to its species; only the
 * stamina gets its start from the species, the rest begin at 0.
 */
#pragma once

#include "Engine/Base/Object.h"

class CFishConfig;

/// The fish on the line: stamina, taps and weight.
class CFish : public engine::Object
{
public:
    explicit CFish(CFishConfig* config);
    ~CFish() override;

    virtual int getCurrStamina() const { return m_currStamina; }
    virtual void setCurrStamina(int value) { m_currStamina = value; }
    virtual int getTappedCount() const { return m_tappedCount; }
    virtual void setTappedCount(int value) { m_tappedCount = value; }
    virtual float getWeight() const { return m_weight; }
    virtual void setWeight(float value) { m_weight = value; }
    CFishConfig* getConfig() const;

private:
    // Null when the fish was made without a species, so check getConfig() before use.
    engine::Ref<CFishConfig> m_config;
    int m_currStamina = 0;
    int m_tappedCount = 0;
    float m_weight = 0;
};
