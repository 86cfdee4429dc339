/** The request parameters for one page of a list. */
export const PaginationModel = {
  createPagination: ({ page = 1, count = 10 } = {}) => ({ page, count }),
};
