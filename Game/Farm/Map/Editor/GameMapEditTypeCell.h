#pragma once

#include "Engine/Scroll/TableView.h"

namespace engine
{
class Sprite;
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
    engine::Ref<engine::Node> m_picture;
    engine::Ref<engine::Sprite> m_divider; ///< below the picture
};
