#pragma once

#include "Game/Fx/Ambient/ButterflyBase.h"

#include <map>
#include <string>

/// Two flapping wings from one picture, with a shadow below.
class ButterflyOneWing : public ButterflyBase
{
public:
    static const char* classType() { return "ButterflyOneWing"; }
    static ButterflyBase* newInstance();

    /// Names and values, as "name:value" with commas between.
    void setOption(const char* option) override;
    bool init() override;
    void draw() override;
    void update() override;

private:
    std::map<std::string, std::string> m_options;
};
