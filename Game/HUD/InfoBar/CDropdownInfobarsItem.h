#pragma once

#include "Engine/Scene/ColorNode.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

class CInfoBar;

/// One counter in the dropdown list of a counter group.
class CDropdownInfobarsItem : public engine::ColorNode
{
public:
    static CDropdownInfobarsItem* create(USER_PROPERTY_TYPE type, const engine::Size& size, float scale);
    using engine::Node::init;
    /// May run again, for another counter.
    bool init(USER_PROPERTY_TYPE type, const engine::Size& size, float scale);

    CInfoBar* getInfobar() const { return infobar.get(); }
    USER_PROPERTY_TYPE getPropertyType() const { return propertyType; }

    void setColor(const engine::Color3B& color) override;
    void setOpacity(uint8_t opacity) override;

private:
    bool initInforBar(float scale);

    engine::Weak<CInfoBar> infobar;
    USER_PROPERTY_TYPE propertyType = kPropertyInvaild;
};
