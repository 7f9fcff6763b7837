#pragma once

#include "Framework/UI/PanelCCBReader.h"

/// Tells the panel reader which layout files to rescale: those of the game, and of the downloaded ones only a few.
class LayoutReaderDelegator : public IPanelCCBReaderDelegate
{
public:
    engine::Node* createCustomClassWithName(const char* className, const char* extra) override;
    bool panelResizeNecessary(const char* path) override;
};
