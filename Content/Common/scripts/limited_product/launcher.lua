-- No product is offered for a time only.

limited_product_dispatch = function() return 1, false end
