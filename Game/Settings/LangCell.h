#pragma once

#include "Engine/Scene/Layer.h"

#include <string>

class CSettingLangLayer;

/// A button that shows a language by its own name.
class LangCell : public engine::Layer
{
public:
    /// Null for an unknown language.
    static LangCell* create(const std::string& language);
    explicit LangCell(const std::string& language);
    bool init() override;

    static engine::Size getCCBSize();
    /// Who hears the choice. Not owned.
    void setOwner(CSettingLangLayer* owner) { m_owner = owner; }

protected:
    void onMenuSelected(engine::Object* sender);

private:
    std::string m_language;
    CSettingLangLayer* m_owner = nullptr;
};
