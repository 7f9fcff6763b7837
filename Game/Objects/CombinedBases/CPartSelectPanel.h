#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>
#include <vector>

namespace engine
{
class Array;
class Event;
class ScrollView;
class Touch;
}
class CombineData;
class IconNode;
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

    void onEnter() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    bool respondToBackBtn() override;
    void willClose(float = 0) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void setSelectHandler(int handler) { m_selectHandler.reset(handler); }
    void setTip(const char* text) { m_tip = text ? text : ""; }

protected:
    /// An icon of the strip.
    struct Entry
    {
        int tag = 0; ///< slot, or item of the list
        int itemId = 0;
    };

    bool build(int baseOid, engine::Array* items);
    virtual std::vector<Entry> getEntries();
    virtual void onPartSelected(IconNode* icon);
    /// Null for a list, and when the base is gone.
    CombineData* getRecord() const;

    int m_baseOid = 0; ///< 0 for a list
    std::string m_tip;

private:
    void addItemsView();
    bool mayTakeOff(int slot);
    bool mayTakeOffCapacity(const CombineData& parts);
    void refuse();

    engine::Ref<engine::Array> m_items;
    int m_selection = -1;
    bool m_hasMoved = false; ///< the present touch
    engine::ScriptHandler m_selectHandler;
    engine::Weak<engine::ScrollView> m_strip;
    std::vector<engine::Weak<IconNode>> m_icons;
};
