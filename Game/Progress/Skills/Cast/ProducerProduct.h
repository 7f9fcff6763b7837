#pragma once

class AreaBase;

/// What a machine of either kind makes now, or -1.
int getProducerProduct(AreaBase* producer);
