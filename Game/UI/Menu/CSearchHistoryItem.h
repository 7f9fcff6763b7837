/*
 * Declares a list row that keeps its keyword, so that whoever receives a chosen row can read the
 * word back from it.
 */
#pragma once

#include "Engine/Scene/ColorNode.h"

#include <string>

namespace engine
{
struct Color3B;
struct Size;
}

/// One recent keyword in the drop-down of a search box.
class CSearchHistoryItem : public engine::ColorNode
{
public:
    static CSearchHistoryItem* create(const std::string& keyword, const engine::Size& size, bool separator = true);

    using engine::ColorNode::init;
    bool init(const std::string& keyword, const engine::Size& size, bool separator);
    void setColor(const engine::Color3B& color) override;
    void setOpacity(unsigned char opacity) override;
    // The reference is to the row's own string, which changes when init runs again.
    const std::string& getKeyword() const { return m_keyword; }

private:
    std::string m_keyword;
};
