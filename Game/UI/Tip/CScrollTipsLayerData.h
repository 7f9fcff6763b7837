#pragma once

#include <map>
#include <string>

/// Icon, text and caption of one listed hint.
struct TipsDataNode
{
    TipsDataNode() = default;
    TipsDataNode(const std::string& icon_, const std::string& text_, const std::string& caption_ = "")
        : icon(icon_), text(text_), caption(caption_)
    {
    }

    std::string icon; ///< a sprite frame
    std::string text;
    std::string caption; ///< drawn on the icon
};

/// Title and rows of a panel of hints. The rows show in the order of their numbers.
class CScrollTipsLayerData
{
public:
    virtual ~CScrollTipsLayerData() = default;

    virtual bool init() = 0;
    virtual float scrollCellHeight() const = 0;

    void setScrollTipsLayerTitle(const std::string& title) { m_title = title; }
    const std::string& getScrollTipsLayerTitle() const { return m_title; }

    void addTipsData(int index, const TipsDataNode& row) { m_rows[index] = row; }
    /// An empty row where there is none.
    TipsDataNode getTipsData(int index) const
    {
        const auto found = m_rows.find(index);
        return found == m_rows.end() ? TipsDataNode() : found->second;
    }
    const std::map<int, TipsDataNode>& getScrollTipsData() const { return m_rows; }

private:
    std::string m_title;
    std::map<int, TipsDataNode> m_rows;
};

/// Rows of hints that scripts fill in.
class CScrollTipsDataLua : public CScrollTipsLayerData
{
public:
    /// The panel that gets it deletes it.
    static CScrollTipsDataLua* create();
    bool init() override;

    using CScrollTipsLayerData::addTipsData;
    virtual void addTipsData(int index, const char* icon, const char* text, const char* caption);
    void setTitle(const char* title);
    void setScrollCellHeight(float height) { m_rowHeight = height; }
    float scrollCellHeight() const override { return m_rowHeight; }

private:
    float m_rowHeight = 0;
};
