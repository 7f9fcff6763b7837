#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
class Array;
class Event;
class Node;
class Touch;
}
class CombineData;
class QMAlertWindow;

/// Strip from which the player picks a part to take off. Scripts let the player pick items with it.
class CPartSelectPanel : public Zentik::CPanel, public QMAlertWindowDelegate
{
public:
    static CPartSelectPanel* create(CombineData* record);
    /// Item ids as texts.
    static CPartSelectPanel* create(engine::Array* items);

    CPartSelectPanel();
    ~CPartSelectPanel() override;

    using Zentik::CPanel::init;
    bool init(CombineData* record, engine::Array* items);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void willShow() override;
    void close() override;
    bool respondToBackBtn() override;
    void willClose(float = 0) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    virtual void addItemsView();
    virtual void showDropDownTips();
    virtual void onPartSelected(engine::Node* icon);

    void setSelectHandler(int handler) { m_selectHandler.reset(handler); }
    void setTip(const char* text) { m_tip = text ? text : ""; }

protected:
    CombineData* m_record = nullptr; ///< null for a list
    engine::Ref<engine::Array> m_items;
    int m_selection = -1; ///< slot, or item of the list
    std::string m_tip;
    engine::ScriptHandler m_selectHandler;
};
