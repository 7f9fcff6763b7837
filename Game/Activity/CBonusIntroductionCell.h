/*
 * Declares a list cell that is a scene node, receives touches itself and can be the target of
 * signals. The panel and the scroll view are handed in on construction, and the cell is later told
 * apart by getIndex. Selection and highlight are driven from outside, while loading the icon is
 * left to the cell and its subclasses.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

namespace engine
{
// A declaration is enough because the header only uses pointers to it; code that calls its methods
// needs the full header.
class ScrollView;
}
class CBonusIntroductionLayer;

/// One free bonus in the list of the introduction panel.
class CBonusIntroductionCell : public engine::Node, public engine::TouchDelegate, public engine::has_slots
{
public:
    CBonusIntroductionCell(CBonusIntroductionLayer* panel, engine::ScrollView* list, int index);
    ~CBonusIntroductionCell() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    int getIndex() const { return m_index; }
    void selectCell();
    void unselectCell();
    void highlightCell(bool on);
    // All three arguments are plain C strings, so the order path, name, group is not checked by
    // the compiler.
    void internetImageReady(const char* path, const char* name, const char* group);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    void loadIcon(const char* path);

private:
    // The initialiser makes getIndex readable even for a cell whose constructor sets nothing;
    // without it the value would be indeterminate.
    int m_index = 0;
};
