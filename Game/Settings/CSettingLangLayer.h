#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>
#include <vector>

class NewSettingLayer;

/// The window in which the player chooses the game's language.
class CSettingLangLayer : public CBaseLayer, public engine::ScrollViewDelegate
{
public:
    /// Null when the layout is missing.
    static CSettingLangLayer* create();
    bool init() override;

    /// Who hears the choice. Not owned.
    void setOwner(NewSettingLayer* owner) { m_owner = owner; }
    /// The present language comes first.
    void getAdjustedLangList(std::vector<std::string>& languages);
    /// The player has chosen.
    void invoke(const std::string& language);

    void onEnter() override;

protected:
    void onMenuPressed(engine::Object* sender);

private:
    void addLanguages(engine::Node& grid);

    NewSettingLayer* m_owner = nullptr;
};
