#pragma once

#include "Game/UI/Tip/CMaterialTapTipsLayerWithWarningMsg.h"

namespace engine
{
class Array;
}

/// An item bubble that shows one field of the catalogue. Placing it fits it into the window.
class CSpecificTapTips : public CMaterialTapTipsLayerWithWarningMsg
{
public:
    /// The values, texts, stand for "__val0", "__val1" and so on in the field.
    static CSpecificTapTips* create(int itemId, const char* fieldKey, engine::Array* values, const char* defaultText,
                                    const char* tips = nullptr, const char* name = nullptr);
    CSpecificTapTips(int itemId, const char* fieldKey, engine::Array* values, const char* defaultText, const char* tips,
                     const char* name);
    bool init() override;

    using engine::Node::setPosition;
    void setPosition(const engine::Point& position) override;

protected:
    virtual bool addFieldTips();
    bool addTipsMessage() override;

private:
    std::string m_fieldKey;
    std::string m_defaultText;
    engine::Ref<engine::Array> m_values;
};
