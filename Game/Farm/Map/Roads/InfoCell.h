#pragma once

#include "Engine/Scene/Node.h"

/// A strip with a text that removes itself after a while. Only one at a time.
class InfoCell : public engine::Node
{
public:
    /// Null while there is another one.
    static InfoCell* create(const char* text);
    InfoCell();
    ~InfoCell() override;

    using engine::Node::init;
    bool init(const char* text);

protected:
    void runFadeOut();
    void removeSelf();

private:
    static inline constinit InfoCell* m_pInstance = nullptr;
};
