#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/UI/Panel/CBaseLayer.h"

class CGuideLayerDelegate;
class MenuItemLabelImage;

namespace engine
{
class Label;
}

/// Who can speak. Scripts know the names and numbers.
enum GuideIntorNPCType : int
{
    NPCType_None = 0,
    NPCType_Boy = 1,
    NPCType_Girl = 2,
    NPCType_GrandPa = 3,
    NPCType_GrandMa = 4
};

/// The speech panel of a guide: a character, a text, one button. Closes by itself after a while.
class CGuideIntroductionLayer : public CBaseLayer
{
public:
    static CGuideIntroductionLayer* create(bool grandPa = false);
    static CGuideIntroductionLayer* createWithNPC(GuideIntorNPCType npc);

    explicit CGuideIntroductionLayer(bool grandPa);
    ~CGuideIntroductionLayer() override;
    bool init() override;

    /// Before init().
    void setNPC(GuideIntorNPCType npc) { m_eNPC = npc; }
    void setNPCHint(const char* text);
    void setButtonText(const char* text);
    void setAutoClose(float seconds);
    /// Closes a moment later.
    void willClose(float = 0) override;

    void registerScriptHandler(int handler);
    void unregisterScriptHandler();
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;

    CGuideLayerDelegate* m_pGuideDelegate = nullptr; ///< is told when the panel closes; not owned

private:
    engine::Point partOfWindow(const engine::Point& part) const;
    void addSpeechBox();
    void addButton();
    void onButtonPressed(engine::Object* sender);
    void onTimeOver(float);

    engine::Weak<engine::Label> m_pHintLabel;
    engine::Weak<MenuItemLabelImage> m_pButton;
    engine::ScriptHandler m_nScriptHandler;
    bool m_bGrandPa;
    GuideIntorNPCType m_eNPC = NPCType_None;
};
