/*
 * Declares a list row that is both a scene node and a touch target, and that can be connected to
 * the download signal. The panel creates it, sets its size, calls init and adds it to the list;
 * after that the row reports back through cellSelect.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

#include <string>

namespace engine
{
class Label;
class NineSliceSprite;
class ScrollView;
}
class CBonusIntroductionLayer;

/// One free bonus in the list of the introduction panel, which outlives it.
class CBonusIntroductionCell : public engine::Node, public engine::TouchDelegate, public engine::has_slots
{
public:
    // Only stores its arguments. The index is the bonus's place in the activity context, and init
    // looks it up there.
    CBonusIntroductionCell(CBonusIntroductionLayer* panel, engine::ScrollView* list, int index);

    bool init() override;
    void onEnter() override;
    void onExit() override;
    int getIndex() const { return m_index; }
    void selectCell();
    void unselectCell();
    void highlightCell(bool on);
    void internetImageReady(const char* path, const char* name, const char* group);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    bool isInside(engine::Touch* touch) const;
    void loadIcon(const std::string& path);

    CBonusIntroductionLayer* m_panel;
    engine::ScrollView* m_list;
    int m_index;
    // Weak, because the row holds its highlight and title as children through addChild.
    engine::Weak<engine::NineSliceSprite> m_highlight;
    engine::Weak<engine::Label> m_title;
    bool m_isCancelled = false; ///< the finger has left the cell
    bool m_isSelected = false;
};
