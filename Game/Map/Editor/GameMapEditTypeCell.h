#pragma once

#include "Engine/Scroll/TableView.h"

namespace engine
{
struct Size;
}

/// Tab of one category of lifted objects.
class GameMapEditTypeCell : public engine::TableViewCell
{
public:
    GameMapEditTypeCell(const char* name, int, const engine::Size& size);

    /// Among the tabs shown.
    virtual int getIndex() const { return m_tabIndex; }
    virtual void setIndex(int index) { m_tabIndex = index; }
    void setIsSelected(bool selected, int tabCount);

private:
    int m_tabIndex = 0;
};
