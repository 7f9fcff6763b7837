#pragma once

#include "Engine/Scroll/TableView.h"

#include <string>

namespace engine
{
class Node;
}

class AnnoucementData;

/// One announcement in the list.
class AnnoucementCell : public engine::TableViewCell
{
public:
    /// The row's node is a copy of the window's template.
    static AnnoucementCell* create(engine::Node* node, AnnoucementData* data);
    using engine::TableViewCell::init;
    bool init(engine::Node* node, AnnoucementData* data);

    virtual const std::string& getUrl() const { return m_url; }
    virtual void setUrl(const std::string& url) { m_url = url; }
    void setSelected(bool selected);

private:
    std::string m_url;
};
