/*
 * Keeps a shared list of the labels on stage: entering adds a label, leaving or destruction takes
 * it out, and one static call removes those listed.
 */
#include "Framework/Graphics/AutoRemoveLabel.h"

#include "Framework/Graphics/RecordedNodes.h"

std::vector<AutoRemoveLabel*> AutoRemoveLabel::recordedLabels;

AutoRemoveLabel::~AutoRemoveLabel()
{
    unrecord(recordedLabels, this);
}

void AutoRemoveLabel::onEnter()
{
    engine::Label::onEnter();
    if (isOnStage())
        record(recordedLabels, this);
}

void AutoRemoveLabel::onExit()
{
    engine::Label::onExit();
    unrecord(recordedLabels, this);
}

void AutoRemoveLabel::clearRecordedLabels()
{
    removeRecorded(recordedLabels);
}
