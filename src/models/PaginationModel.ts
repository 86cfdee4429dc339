/** The parameters with which a request loads one page of a list. */
export const PaginationModel = {
  createPagination: ({ page = 1, count = 10 } = {}) => ({ page, count }),
};
