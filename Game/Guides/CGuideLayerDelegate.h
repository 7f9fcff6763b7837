#pragma once

/// Is told when a guide introduction panel closes.
class CGuideLayerDelegate
{
public:
    virtual ~CGuideLayerDelegate() = default;

    virtual void guideButtonPressed() = 0;
};
